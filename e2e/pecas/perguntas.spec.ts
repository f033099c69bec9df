import { expect, type MEMBRO, responder, test, type Page } from '../base.ts';

const tocar = (page: Page, nome: string | RegExp) =>
  page.getByRole('button', { name: nome }).filter({ visible: true }).first().click();

interface Caso {
  quem?: typeof MEMBRO;
  tela: string;
  /** What the person does up to the question. */
  passos: (page: Page) => Promise<unknown>;
  pergunta: string;
  /** What only "Sim" may send. */
  endpoint: string;
}

/** What can't be taken back is asked about first, and the question names it. */
const CASOS: Record<string, Caso> = {
  'a vehicle is removed': {
    tela: '/Home.PessoaVeiculo',
    passos: (page) => tocar(page, 'Excluir o veículo FGH4D21'),
    pergunta: 'Confirma a exclusão do veículo com a Placa FGH4D21?',
    endpoint: 'ExcluirVeiculo',
  },
};

for (const [caso, { quem, tela, passos, pergunta, endpoint }] of Object.entries(CASOS)) {
  test(`asks before ${caso}`, async ({ page, servico, entrar, abrir }) => {
    await entrar(quem);
    await abrir(tela);
    for (const resposta of ['Não', 'Sim'] as const) {
      await passos(page);
      await expect(page.locator('ion-alert')).toContainText(pergunta);
      await responder(page, resposta);
      await expect.poll(() => servico.pedidosDe(endpoint).length).toBe(resposta === 'Sim' ? 1 : 0);
    }
  });
}
