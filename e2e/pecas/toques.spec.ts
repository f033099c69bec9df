import { campo, escolherAcao, expect, LIDER, type Page } from '../base.ts';
import { telas, test } from '../telas.ts';

/** Gives a test the time to tap what is sliding away. */
async function abrandarAnimacoes(page: Page): Promise<void> {
  const navegador = await page.context().newCDPSession(page);
  await navegador.send('Animation.enable');
  await navegador.send('Animation.setPlaybackRate', { playbackRate: 0.05 });
}

test.describe('with animations', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a window that has saved takes no second tap while it slides away', async ({ page, servico, entrar, abrir }) => {
    await entrar();
    await abrir('/Home.PessoaVeiculo');
    await page.getByRole('button', { name: 'Incluir Veículo' }).click();
    await campo(page, 'Placa').fill('NOV4A11');
    await campo(page, 'Modelo').fill('Kombi');
    const salvar = page.getByRole('button', { name: 'Salvar' });
    await salvar.click({ trial: true }); // a new button takes taps only after a moment
    const area = await salvar.boundingBox();
    const tocar = () => page.mouse.click((area?.x ?? 0) + 20, (area?.y ?? 0) + 20);
    await abrandarAnimacoes(page);
    await tocar();
    await page.locator('ion-modal[style*="pointer-events: none"]').waitFor();
    await tocar();
    await page.locator('ion-modal').waitFor({ state: 'detached' });
    expect(servico.pedidosDe('SalvarVeiculo')).toHaveLength(1);
  });

  test('a question that slides away keeps the second tap from a video behind it', async ({ page, abrir }) => {
    await abrir('/amostras/dialogos');
    await page.getByRole('button', { name: 'Perguntar', exact: true }).click();
    const sim = page.locator('ion-alert').getByRole('button', { name: 'Sim' });
    await sim.click({ trial: true });
    await abrandarAnimacoes(page);
    await sim.click();
    await page.locator('ion-alert[style*="pointer-events: none"]').waitFor();
    await sim.click({ trial: true, timeout: 1000 });
  });

  test('a waiting sign that fades keeps the second tap from the button behind it', async ({ page, abrir }) => {
    await abrir('/amostras/dialogos');
    await abrandarAnimacoes(page);
    await page.getByRole('button', { name: 'Buscar uma vez' }).click();
    await page.locator('ion-loading[style*="pointer-events: none"]').last().click({ trial: true });
  });

  test('the second tap does not answer the question that the first has opened', async ({ page, servico }) => {
    servico.dados.portal['loginObrigatorio'] = true;
    await page.goto('/');
    await campo(page, 'Usuário').fill(LIDER.email);
    const esqueceu = page.getByRole('button', { name: 'Esqueceu sua senha?' });
    await esqueceu.click();
    await page.getByRole('button', { name: 'Confirmar' }).waitFor(); // it comes under the finger
    await page.mouse.down({ clickCount: 2 });
    await page.mouse.up({ clickCount: 2 });
    await page.getByRole('button', { name: 'Cancelar' }).click();
    await page.locator('ion-alert').waitFor({ state: 'detached' });
    expect(servico.pedidosDe('EsqueceuSenha')).toEqual([]);
  });

  test('the second tap chooses nothing in the sheet that the first has opened', async ({ page, entrar, abrir }) => {
    await entrar(LIDER);
    await abrir('/kidssala');
    const folha = page.locator('ion-action-sheet');
    const sala = page.getByRole('button', { name: 'Maternal' });
    await page.setViewportSize({ width: 390, height: 400 }); // the entries come under the finger
    await sala.click();
    await folha.getByRole('button').last().click({ trial: true });
    await page.mouse.down({ clickCount: 2 });
    await page.mouse.up({ clickCount: 2 });
    await page.waitForTimeout(500); // the sheet would have slid away
    expect(await folha.isVisible()).toBe(true);
  });
});

test('the second tap on an answer reaches nothing behind the question', async ({ page, entrar, abrir }) => {
  await entrar(LIDER);
  await abrir('/kidssala');
  await page.getByRole('button', { name: 'Maternal' }).click();
  await escolherAcao(page, 'Fechar Sala');
  await page.locator('ion-alert').getByRole('button', { name: 'Não' }).dblclick({ delay: 50 });
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  expect(await page.locator('ion-action-sheet').count()).toBe(0); // another room's would be there by now
});

test('the main button pauses for half a second after a window has closed, and no longer', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.PessoaFamilia');
  const pausas: number[] = [];
  await page.exposeFunction('anotarPausa', (segundos: number) => void pausas.push(segundos));
  await page.evaluate(() =>
    document.addEventListener('animationend', ({ target, elapsedTime }) => {
      if (target instanceof Element && target.matches('ion-router-outlet .btn-fill-titulo')) {
        (window as unknown as { anotarPausa: (segundos: number) => void }).anotarPausa(elapsedTime);
      }
    }),
  );
  await campo(page, 'Relacionamento com').click();
  await page.waitForTimeout(1000); // the pause of the page itself is over
  pausas.length = 0;
  await page.getByRole('button', { name: 'Fechar' }).click();
  await expect.poll(() => pausas).toEqual([0.5]);
});

const COM_MARCAS = [
  'Turma, chamada',
  'Presença em celebração, acompanhantes',
  'Reserva',
  'Grupo, relatório, presenças',
  'Kids, reserva de um dia',
];
for (const tela of telas.filter(({ nome }) => COM_MARCAS.includes(nome))) {
  test(`a mark moves no other row: ${tela.nome}`, async ({ page, mostrar }) => {
    await mostrar({ ...tela, passos: tela.passos?.filter((passo) => passo !== 'Acompanhantes') });
    const linhas = page.locator('.linha').filter({ visible: true });
    const lugares = () => linhas.evaluateAll((todas) => todas.map((linha) => linha.getBoundingClientRect().top));
    const chave = page.getByRole('switch', { name: /^(Presença de|Vaga para)/ }).first();
    await chave.hover(); // the page stands
    const antes = await lugares();
    const marcada = await chave.isChecked();
    await chave.click();
    await expect(chave).toBeChecked({ checked: !marcada });
    expect(await lugares()).toEqual(antes);
  });
}

test('on a phone an e-mail can be copied, and a long tap on a row selects nothing else', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/agendacontatomembros');
  const pessoa = page.locator('.linha', { hasText: '@' }).first();
  const selecionar = async (texto: string) => {
    await pessoa.locator(texto).first().dblclick();
    return page.evaluate(() => String(getSelection()));
  };
  expect(await selecionar('strong')).toBe('');
  expect(await selecionar('.linha-detalhe')).not.toBe('');
});

const COPIAVEIS: Record<string, RegExp> = {
  'Grupo, endereço': /bloco B, apartamento/,
  'Ministério, participante, informações': /\(11\) 9\d{4}-/,
};
for (const tela of telas.filter(({ nome }) => nome in COPIAVEIS)) {
  test(`so can all that leads to a person: ${tela.nome}`, async ({ page, mostrar }) => {
    await mostrar(tela);
    await page.getByText(COPIAVEIS[tela.nome]).dblclick();
    expect(await page.evaluate(() => String(getSelection()))).not.toBe('');
  });
}
