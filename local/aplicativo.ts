import estaticos from '@fastify/static';
import fastify from 'fastify';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { atrasar, SO_ESTA_MAQUINA } from './rede.ts';
import type { ServicoLocal } from './servico.ts';

/** Serves a finished build as a church's web server does, with the addresses of the local service in its settings. */
export async function servirAplicativo(
  pasta: string,
  servico: Pick<ServicoLocal, 'configuracao'> & { distancia?: number },
) {
  const http = fastify({ forceCloseConnections: true });
  atrasar(http, servico.distancia);
  await http.register(estaticos, { root: resolve(pasta) });
  http.get('/assets/configs/config.json', () => servico.configuracao());
  http.setNotFoundHandler((pedido, resposta) =>
    // Addresses of screens all get the start page: the application itself finds the screen.
    pedido.headers.accept?.includes('text/html') ? resposta.sendFile('index.html') : resposta.status(404).send(),
  );
  await http.listen({ port: 0, host: SO_ESTA_MAQUINA });
  return {
    endereco: `http://localhost:${(http.server.address() as AddressInfo).port}`,
    parar: () => http.close(),
  };
}
