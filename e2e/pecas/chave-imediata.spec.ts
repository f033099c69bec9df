import { expect, segurar, test, toast } from '../base.ts';

test('a switch that writes at once shows what the service keeps', async ({ page, servico, entrar, abrir }) => {
  await page.clock.install();
  await entrar();
  await abrir('/amostras/presenca');
  const chave = (nome: string) => page.getByRole('switch', { name: nome });
  const linha = (nome: string) => page.locator('.linha', { hasText: nome });
  const enviados = () => servico.pedidosDe('AmostraPresenca').map(({ corpo }) => corpo);
  await expect(chave('Ana')).toBeChecked();
  await expect(chave('Davi')).not.toBeChecked();
  expect(enviados()).toEqual([]);

  // Each row is sent once, however often it is pressed, and the second does not wait for the first.
  const soltar = await segurar(page, /AmostraPresenca/);
  await chave('Davi').dblclick();
  await chave('Ana').click();
  await expect(linha('Davi')).toContainText('Falta');
  await expect(chave('Davi')).toBeChecked();
  await page.clock.fastForward(1100); // too late to count as a double tap
  await chave('Davi').click();
  await expect(page.getByText('O envio anterior ainda não terminou.')).toBeVisible();
  await soltar();
  await expect(chave('Davi')).toBeChecked();
  await expect(linha('Davi')).toContainText('Presente');
  await expect(linha('Ana')).toContainText('Falta');
  await expect(chave('Ana')).not.toBeChecked();
  expect(enviados()).toEqual([
    { codigo: 2, presenca: true },
    { codigo: 1, presenca: false },
  ]);

  for (const [mudanca, aviso] of [
    [{ corpo: { sucesso: false, mensagem: 'A chamada já foi encerrada.' } }, 'A chamada já foi encerrada.'],
    [{ status: 500, corpo: 'Serviço fora do ar.' }, 'Serviço fora do ar.'],
  ] as const) {
    servico.mudar('AmostraPresenca', { ...mudanca, vezes: 1 });
    await chave('Davi').click();
    await expect(toast(page, aviso)).toBeVisible();
    await expect(chave('Davi')).toBeChecked();
    await expect(linha('Davi')).toContainText('Presente');
  }
  expect(enviados().slice(2)).toEqual(Array(2).fill({ codigo: 2, presenca: false }));
});
