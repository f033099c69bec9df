import { botao, expect, test, type Page } from '../base.ts';

test.describe('a visitor is asked to sign in, and not to try again, at', () => {
  const casos: Record<string, (page: Page, abrir: (endereco: string) => Promise<void>) => Promise<unknown>> = {
    'an event’s highlight': (page) => destaque(page, 'Conferência de jovens'),
    'a devotional’s highlight': (page) => destaque(page, 'Devocional de hoje'),
    'a campaign’s highlight': (page) => destaque(page, 'Construção do novo templo'),
    'the banner of an assembly': (page) => botao(page, 'Assembleia em andamento').click(),
    'the requests for prayer': (_page, abrir) => abrir('/areaspastoraispedidos'),
  };
  for (const [onde, abrirTela] of Object.entries(casos)) {
    test(onde, async ({ page, servico, abrir }) => {
      servico.mudar('ExisteAssembleiaAtiva', { corpo: true });
      await abrir('/home');
      await abrirTela(page, abrir);
      const situacao = page.locator('app-situacao', { hasText: 'Entre para ver estes dados.' });
      await expect(situacao).toBeVisible();
      await expect(botao(page, 'Tentar novamente')).toHaveCount(0);
      await situacao.getByRole('button', { name: 'Entrar' }).click();
      await expect(page.locator('app-login')).toBeVisible();
    });
  }
});

/** Opens a slide, which may not be the one on view. */
const destaque = (page: Page, titulo: string) =>
  page.getByRole('button', { name: titulo, includeHidden: true }).dispatchEvent('click');

test('a visitor’s menu leads to the sign-in where a member is meant, and offers no way out', async ({
  page,
  abrir,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  for (const opcao of [/privacidade/, /alterar senha/, /Meu Perfil/]) {
    await abrir('/igrejasagenda');
    await botao(page, /^Perfil$/).click();
    await botao(page, opcao).click();
    await expect(page.locator('app-login')).toBeVisible();
    await expect(page.locator('ion-modal')).toHaveCount(0);
  }
  await abrir('/usuario');
  await expect(botao(page, /Meu Perfil/)).toBeVisible();
  await expect(botao(page, 'sair')).toHaveCount(0);
});
