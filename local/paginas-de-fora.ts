import type { FastifyInstance } from 'fastify';

/** The keys of addresses that people see or edit as text, so they stay as they were written. */
const COMO_ESCRITOS = /^(http|empHttp|faceBook)$/;
const INVENTADO = /https?:\/\/(?=[\w.-]+\.example\b)/g;

/** What a real church has at each address; the first pattern that fits counts. */
const PAGINAS: [endereco: RegExp, titulo: string, texto: string][] = [
  [/^contribuir\./, 'Contribuição', 'a pessoa escolhe quanto e como contribui com a igreja'],
  [/\/boleto\//, 'Boleto', 'abre o boleto do banco, para pagar ou guardar'],
  [/\/pagar\//, 'Pagamento', 'a pessoa escolhe como paga e conclui o pagamento'],
  [/\/contato/, 'Secretaria', 'ficam os contatos e os horários da secretaria'],
  [/^lojas\./, 'Loja de aplicativos', 'a pessoa instala ou atualiza o aplicativo'],
  [/inscricoes/, 'Inscrição', 'a pessoa lê sobre o evento ou o curso e se inscreve'],
  [/^videos\./, 'Vídeo', 'passa um vídeo da igreja'],
  [/\bveredaviva\.example/, 'Site da igreja', 'fica uma página do site da igreja'],
  [/^/, 'Outro site', 'fica um site que não é da igreja'],
];

const pagina = (endereco: string) => {
  const [, titulo, texto] = PAGINAS.find(([procurado]) => procurado.test(endereco)) ?? ['', '', ''];
  return /* html */ `<!doctype html>
<html lang="pt-BR">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${titulo}</title>
  <style>
    body { display: grid; align-content: center; min-height: 100vh; max-width: 28rem; margin: 0 auto; padding: 16px; box-sizing: border-box; background: #f4f1ea; color: #33302a; font: 16px/1.5 system-ui, sans-serif; }
    h1 { margin: 0; font-size: 1.5rem; }
    small { color: #6b6557; overflow-wrap: anywhere; }
  </style>
  <small>Fora do aplicativo</small>
  <h1>${titulo}</h1>
  <p>Em uma igreja de verdade, aqui ${texto}.</p>
  <small>${endereco.replace(/[&<]/g, (sinal) => `&#${sinal.charCodeAt(0)};`)}</small>
</html>`;
};

/** Replaces invented addresses in the service's texts, so that links lead to the pages below. */
export const trazerParaCa = (servico: string) => (texto: string, chave: string) =>
  COMO_ESCRITOS.test(chave) ? texto : texto.replace(INVENTADO, `${servico}/la-fora/`);

/** Serves a page for each address outside the application, which says what a real church has there. */
export function paginasDeFora(http: FastifyInstance): void {
  http.get<{ Params: { '*': string } }>('/la-fora/*', ({ params }, resposta) =>
    resposta.type('text/html').send(pagina(params['*'])),
  );
}
