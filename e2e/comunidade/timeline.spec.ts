import { expect, LIDER, MEMBRO, test } from '../base.ts';

for (const [endereco, quem, codigo] of [
  ['/Home.PessoaCurriculo', MEMBRO, 101],
  ['/Home.PessoaCurriculo/0', MEMBRO, 101],
  ['/Home.PessoaCurriculo/140', LIDER, 140],
] as const) {
  test(`${endereco} shows the history of ${codigo}, also an event without a picture`, async ({
    page,
    servico,
    entrar,
    abrir,
  }) => {
    await entrar(quem);
    await abrir(endereco);
    await expect(page.locator('.linha', { hasText: 'Total de acontecimentos' })).toContainText('5');
    await expect(page.getByText('Apresentação da filha')).toBeVisible();
    await expect(page.locator('.marca .las.la-graduation-cap')).toBeVisible();
    expect(servico.pedidosDe('ListarCurriculo').map((pedido) => pedido.endereco)).toEqual([
      `ListarCurriculo?codigoPessoa=${codigo}`,
    ]);
  });
}
