import { devices } from '@playwright/test';
import { escolherAcao, expect, LIDER, test, type Page } from '../base.ts';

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

for (const aparelho of ['Pixel 7', 'iPhone 14']) {
  test.describe(`messages on the ${aparelho}`, () => {
    test.use({ userAgent: devices[aparelho].userAgent });

    test('stand below each other, and the same one stands there once', async ({ page, servico, entrar, entregar }) => {
      await entrar(LIDER);
      servico.mudar('BuscarEnderecoPG', { corpo: { endereco: 'Rua do Sol' } });
      await entregar('/Home.PequenosGruposEndereco/encontro', { codPG: 11, lider: true }, 'PG');
      const mensagens = page.locator('ion-toast .toast-wrapper');
      for (let vez = 0; vez < 2; vez++) {
        await page.getByRole('button', { name: 'Salvar Endereço' }).click();
        await expect(mensagens).toContainText(['Dia do Encontro é obrigatório.', 'Horário é obrigatório.']);
        const [dia, horario] = await mensagens.evaluateAll((todas) =>
          todas.map((mensagem) => mensagem.getBoundingClientRect().toJSON() as DOMRect),
        );
        expect(horario.top).toBeGreaterThan(dia.bottom);
      }
    });
  });
}
