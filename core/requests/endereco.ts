import { getConfig } from '@core/config/configuracao';

const ESQUEMA = /^[a-z][a-z\d+.-]*:/i;

/** An endpoint of the service, written relative to its base address: "/token", "BuscarUsuario". */
export function ehEndpoint(url: string): boolean {
  return !ESQUEMA.test(url) && !url.startsWith('//') && !url.startsWith('./');
}

export function enderecoDoServico(endpoint: string): string {
  return getConfig().baseUrl.replace(/\/*$/, '/') + endpoint.replace(/^\//, '');
}
