import type { Page } from '../base.ts';

/** Closes the message on the screen, which says this. */
export async function fecharMensagem(page: Page, texto: string): Promise<void> {
  const mensagem = page.locator('ion-alert', { hasText: texto });
  await mensagem.getByRole('button', { name: 'OK' }).click();
  await mensagem.waitFor({ state: 'detached' });
}
