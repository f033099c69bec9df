import { botao, escolherAcao, expect, LIDER, segurar, test, type Page, toast } from '../base.ts';

for (const { area, lista, nome, salvar, confirmar } of [
  {
    area: 'small group',
    lista: '/Home.PequenosGrupos',
    nome: 'Monte das Oliveiras',
    salvar: 'SalvarInscricaoPG',
    confirmar: (page: Page) => botao(page, 'Confirmar inscrição').click(),
  },
  {
    area: 'ministry',
    lista: '/Home.Ministerios',
    nome: 'Música e Adoração',
    salvar: 'SalvarInscricaoMinisterio',
    confirmar: async (page: Page) => {
      await page.getByRole('switch', { name: 'Aguardando Aprovação' }).click(); // it is on at first
      await botao(page, 'Confirmar inscrição').click();
    },
  },
]) {
  test(`a ${area} on a slow network: the second person can be added while the first is saved`, async ({
    page,
    servico,
    entrar,
    abrir,
  }) => {
    await entrar(LIDER);
    await abrir(lista);
    await botao(page, nome).first().click();
    await escolherAcao(page, 'Participantes');
    await botao(page, 'Adicionar participante').click();
    await page.getByRole('searchbox').last().fill('mariana');
    const soltarPrimeira = await segurar(page, new RegExp(`${salvar}\\?.*=104\\b`));
    await botao(page, 'Cod. 104').click();
    await confirmar(page);
    await botao(page, 'Cod. 205').click();
    await expect(botao(page, 'Confirmar inscrição')).toBeVisible();
    await soltarPrimeira();
    await expect(toast(page, 'Realizado com sucesso.')).toBeVisible();

    servico.mudar(salvar, { demora: 4000 }); // longer than the list waits for it
    await confirmar(page);
    for (const codigo of [104, 205]) {
      await expect(botao(page, `Cod. ${codigo}`)).toContainText('Iniciou');
    }
    await page.goBack();
    await expect(page).toHaveURL(`/r${lista}`);
  });
}
