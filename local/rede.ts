import type { FastifyInstance } from 'fastify';
import { networkInterfaces } from 'node:os';

export const SO_ESTA_MAQUINA = '127.0.0.1';

/** The name by which browsers reach a server that listens on this address. */
export function nomeNaRede(host: string): string {
  if (host === SO_ESTA_MAQUINA) {
    return 'localhost';
  }
  const todos = Object.values(networkInterfaces()).flatMap((enderecos) => enderecos ?? []);
  const daRede = todos.find(({ family, internal }) => family === 'IPv4' && !internal);
  return host === '0.0.0.0' && daRede ? daRede.address : host;
}

/** Holds every request back for so many milliseconds, as the way to a distant server does. */
export function atrasar(http: FastifyInstance, demora = 0): void {
  if (demora) {
    http.addHook('onRequest', (_pedido, _resposta, seguir) => void setTimeout(seguir, demora));
  }
}
