import { expect } from '../base.ts';
import { anotarExcecoes, telas, test } from '../telas.ts';

// The real service sometimes answers with a text where a screen expects a list or a record.

const ERRO = 'Erro interno';
/** Requests that every start makes, whatever the first screen is. */
const INICIO = /BuscarConfiguracaoPortal|BuscarUsuario|ObterUrlContribuicaoOnline/;
const VAZIO = /^(Nenhum|Não exist|Não há|Não foi encontrad)/m;

const comoAbrem = telas.filter(
  ({ endereco, passos }, posicao) =>
    !passos && posicao === telas.findIndex((outra) => outra.endereco === endereco && !outra.passos),
);

for (const tela of comoAbrem) {
  test(`${tela.nome}: takes no text for data`, async ({ page, servico, mostrar }) => {
    const excecoes = anotarExcecoes(page);
    servico.trocarResposta = (resposta, endpoint) =>
      endpoint.startsWith('GET ') && !INICIO.test(endpoint) && typeof resposta === 'object' ? `"${ERRO}"` : resposta;
    await mostrar(tela);
    const conteudo = page.locator('.ion-page:not(.ion-page-hidden) ion-content').last();
    await expect(conteudo).toHaveText(/\S/); // the page is not blank
    await expect(page.locator('ion-spinner').filter({ visible: true })).toHaveCount(0);
    expect(await conteudo.innerText()).not.toMatch(VAZIO);
    expect(excecoes).toEqual([]);
  });
}
