import { type BrowserContext, devices } from '@playwright/test';
import { campo, escolherAcao, expect, LIDER, MEMBRO, type Page, responder, segurar, test } from '../base.ts';

const EVENTOS = '/Home.EventosQueParticipo';
const evento = (page: Page, nome: string) => page.getByRole('button', { name: nome }).filter({ visible: true });
const folha = (page: Page) => page.locator('ion-action-sheet:not(.overlay-hidden)');

/** Holds back the code of all sheets until the returned function is called. */
async function segurarFolhas(page: Page): Promise<() => void> {
  const solto = Promise.withResolvers<void>();
  await page.route(/\/chunk-/, async (rota) => {
    const resposta = await rota.fetch();
    if ((await resposta.text()).includes('action-sheet-wrapper')) {
      await solto.promise;
    }
    await rota.fulfill({ response: resposta });
  });
  return solto.resolve;
}

test('of two taps the latest has its sheet, and nothing is left of the other', async ({
  page,
  telefone: _,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  const soltar = await segurarFolhas(page);
  await abrir(EVENTOS);
  await evento(page, 'Conferência de jovens').click();
  await evento(page, 'Mutirão').click();
  soltar();
  await expect(folha(page)).toContainText('Mutirão');
  await expect(folha(page)).toHaveCount(1);
  await escolherAcao(page, 'Material');
  await expect(page.getByRole('heading', { name: 'Material' })).toContainText('Mutirão');

  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await expect(page).toHaveURL(`/r${EVENTOS}`); // the sheet that gave way no longer listens to the back key
});

test('a double tap opens one sheet, and leaves it open', async ({ page, entrar, abrir }) => {
  await entrar(LIDER);
  await abrir(EVENTOS);
  await evento(page, 'Mutirão').click();
  await expect(folha(page)).toBeVisible();
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await page.waitForTimeout(300);
  await expect(folha(page)).toBeVisible();
  await page.mouse.down();
  await page.mouse.up();
  await expect(folha(page)).toHaveCount(0);
});

/** Makes the browser open windows and copy only within a tap, as Safari does; gives what it has opened and copied. */
async function comoSafari(context: BrowserContext): Promise<string[]> {
  const feitos: string[] = [];
  await context.exposeFunction('anotar', (feito: string) => void feitos.push(feito));
  await context.addInitScript(() => {
    const { anotar } = window as unknown as { anotar: (feito: string) => void };
    let noToque = false;
    const tocar = () => {
      noToque = true;
      setTimeout(() => (noToque = false));
    };
    window.addEventListener('click', tocar, { capture: true });
    window.open = (url) => {
      if (noToque) {
        anotar(String(url));
      }
      return noToque ? window : null;
    };
    navigator.clipboard.writeText = async (texto) => {
      if (!noToque) {
        throw new DOMException('Not within a tap.', 'NotAllowedError');
      }
      anotar(texto);
    };
  });
  return feitos;
}

test.describe('where only a tap may open or copy, while sheets slide', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a bill opens, once, and its code is copied', async ({ page, context, entrar, entregar }) => {
    const feitos = await comoSafari(context);
    await entrar();
    await entregar('/campanhas/pagamentoHistorico', { codigo: 2 }, 'CAMPANHA');
    const parcela = page.getByRole('button', { name: 'Ações de parcela' }).first();
    await parcela.click();
    await folha(page).getByRole('button', { name: 'Abrir Boleto' }).dblclick();
    await folha(page).waitFor({ state: 'detached' });
    await parcela.click();
    await escolherAcao(page, 'Copiar código de barras');
    await expect(page.getByText('Código de barras copiado com sucesso')).toBeVisible();
    expect(feitos).toEqual(['https://veredaviva.example/boleto/2', expect.stringMatching(/^34191/)]);
  });

  test('a file that has to be asked for first gets a button', async ({ page, context, servico, entrar, abrir }) => {
    const feitos = await comoSafari(context);
    servico.dados.assembleias.quorum.push({ codAssembleia: 1, codPessoa: MEMBRO.codigo });
    await entrar();
    await abrir('/assembleialista');
    await page.getByRole('button', { name: 'Assembleia ordinária' }).click();
    await page.getByRole('button', { name: 'mês a mês' }).click();
    await folha(page).getByRole('button', { name: 'Abrir no navegador' }).click();
    await expect(folha(page)).toContainText('O arquivo está pronto.');
    expect(feitos).toEqual([]);
    await escolherAcao(page, 'Abrir');
    expect(feitos).toEqual([expect.stringMatching(/boletim\.pdf$/)]);
  });
});

test.describe('on an iPhone, whose screen reader leaves out all but an open window', () => {
  test.use({ userAgent: devices['iPhone 14'].userAgent });

  test('a message is said in that window, too', async ({ page, servico, entrar, abrir }) => {
    await entrar();
    await abrir('/Home.PessoaVeiculo');
    await page.getByRole('button', { name: 'Incluir Veículo' }).click();
    await campo(page, 'Placa').fill('NOV4A11');
    await campo(page, 'Modelo').fill('Kombi');
    servico.mudar('SalvarVeiculo', { status: 400, corpo: { mensagem: 'Placa já cadastrada.' }, vezes: 1 });
    await page.getByRole('button', { name: 'Salvar' }).click();
    await expect(page.locator('ion-modal').getByRole('alert')).toHaveText('Atenção. Placa já cadastrada.');
    await expect(page.locator('ion-modal').getByRole('alert')).toHaveCount(0); // it goes with the message
  });
});

for (const [tecla, apertar] of [
  ['the back key', (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('backbutton')))],
  ['Escape', (page: Page) => page.keyboard.press('Escape')],
] as const) {
  test(`${tecla} closes a question also while a message is on view`, async ({
    page,
    telefone: _,
    entrar,
    entregar,
  }) => {
    await entrar(LIDER);
    await entregar('/Home.MinisterioLiberacao', { codMinisterio: 21, lider: true }, 'MINISTERIO');
    const aceitar = async (pessoa: string) => {
      await page.getByRole('button', { name: pessoa }).click();
      await escolherAcao(page, 'Aceitar');
    };
    await aceitar('Cod. 142');
    const soltar = await segurar(page, /TornaParticipanteMinisterio/);
    await responder(page, 'Sim');
    await aceitar('Cod. 141');
    const pergunta = page.getByText('Confirma a inclusão');
    await expect(pergunta).toBeVisible();
    await soltar();
    await expect(page.getByText('foi incluido com sucesso.')).toBeVisible();
    await apertar(page);
    await expect(pergunta).toBeHidden();
    await expect(page.getByText('foi incluido com sucesso.')).toBeVisible();
    await expect(page).toHaveURL('/r/Home.MinisterioLiberacao');
  });
}

for (const aparelho of ['Pixel 7', 'iPhone 14']) {
  test.describe(`messages on the ${aparelho}`, () => {
    test.use({ userAgent: devices[aparelho].userAgent });

    test('stand below each other from the top down, and the same one stands there once', async ({
      page,
      servico,
      entrar,
      entregar,
    }) => {
      await entrar(LIDER);
      servico.mudar('BuscarEnderecoPG', { corpo: { endereco: 'Rua do Sol' } });
      await entregar('/Home.PequenosGruposEndereco/encontro', { codPG: 11, lider: true }, 'PG');
      const mensagens = page.locator('ion-toast .toast-wrapper');
      for (let vez = 0; vez < 3; vez++) {
        await page.getByRole('button', { name: 'Salvar Endereço' }).click();
        await expect(async () => {
          expect(await mensagens.allInnerTexts()).toEqual([
            expect.stringContaining('Dia do Encontro é obrigatório.'),
            expect.stringContaining('Horário é obrigatório.'),
          ]);
          const [dia, horario] = await mensagens.evaluateAll((todas) =>
            todas.map((mensagem) => mensagem.getBoundingClientRect().toJSON() as DOMRect),
          );
          expect(dia.top).toBeLessThan(dia.height);
          expect(horario.top).toBeGreaterThan(dia.bottom);
        }).toPass();
      }
    });
  });
}

test('a sheet fills a low window, and stays as it is over an open keyboard', async ({ page, abrir }) => {
  await abrir('/amostras/recado');
  await page.getByRole('button', { name: 'Pessoa' }).click();
  const folhaDoRecado = page.locator('ion-modal').getByRole('dialog');
  const enche = () => folhaDoRecado.evaluate((folha) => folha.getBoundingClientRect().height > innerHeight * 0.8);
  for (const [largura, altura, baixa] of [
    [844, 390, true],
    [390, 420, false],
    [320, 256, true],
  ] as const) {
    await page.setViewportSize({ width: largura, height: altura });
    await expect.poll(enche, `${largura} x ${altura}`).toBe(baixa);
  }
});
