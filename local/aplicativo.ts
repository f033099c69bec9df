import estaticos from '@fastify/static';
import fastify from 'fastify';
import { readFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join, resolve } from 'node:path';
import { atrasar, SO_ESTA_MAQUINA } from './rede.ts';
import type { ServicoLocal } from './servico.ts';

/** What the README tells every church to send. The local service, at another port, also has the script of the maps. */
const POLITICA = /Content-Security-Policy: (.*)/
  .exec(readFileSync(join(import.meta.dirname, '../README.md'), 'utf8'))?.[1]
  .replace('script-src', '$& http://localhost:*');

/** Serves a finished build as a church's web server does, with the addresses of the local service in its settings. */
export async function servirAplicativo(
  pasta: string,
  servico: Pick<ServicoLocal, 'configuracao'> & { demora?: number },
) {
  const http = fastify({ forceCloseConnections: true });
  atrasar(http, servico.demora);
  http.addHook('onRequest', async (_pedido, resposta) => {
    resposta.header('Content-Security-Policy', POLITICA);
  });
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
