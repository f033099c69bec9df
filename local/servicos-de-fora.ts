import type { FastifyInstance } from 'fastify';
import { LIVROS, TEXTOS, VERSOES } from './dados/biblia.ts';

export const TOKEN_DA_BIBLIA = 'chave-da-biblia';

const transmissao = (canal: string) => `<!doctype html><html lang="pt-BR"><meta charset="utf-8"><title>Ao vivo</title>
<body style="margin:0;display:grid;place-items:center;height:100vh;background:#123;color:#fff;font:700 20px sans-serif">
<div>● AO VIVO<br><small>${canal.replace(/[^\w-]/g, '')}</small></div></body></html>`;

/** Services that are not the church's: the bible's text, and the players of the video platform. */
export function servicosDeFora(http: FastifyInstance): void {
  http.get<{ Querystring: { channel: string } }>('/embed/live_stream', ({ query }, resposta) =>
    resposta.type('text/html').send(transmissao(query.channel)),
  );
  http.register(
    async (biblia) => {
      biblia.addHook('onRequest', async ({ headers }, resposta) => {
        if (headers.authorization !== `Bearer ${TOKEN_DA_BIBLIA}`) {
          await resposta.status(401).send({ err: 'Token' });
        }
      });
      biblia.get('/books', () => LIVROS);
      biblia.get('/versions', () => VERSOES);
      biblia.get<{ Params: { versao: string; livro: string; capitulo: string } }>(
        '/verses/:versao/:livro/:capitulo',
        ({ params: { versao, livro, capitulo } }, resposta) => {
          const versiculos = TEXTOS[livro + capitulo];
          const posicao = VERSOES.findIndex(({ version }) => version === versao);
          if (!versiculos || posicao < 0) {
            return resposta.status(404).send({ err: 'Not found' });
          }
          return {
            book: LIVROS.find(({ abbrev }) => abbrev.pt === livro),
            chapter: { number: Number(capitulo), verses: versiculos.length },
            verses: versiculos.map((textos, indice) => ({ number: indice + 1, text: textos[posicao] })),
          };
        },
      );
    },
    { prefix: '/biblia/api' },
  );
}
