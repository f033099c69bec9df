import { expect, test } from './base.ts';

test('opens the start page of the church', async ({ page, servico }) => {
  await page.goto('/');
  await expect(page).toHaveURL(/\/r\/home$/);
  expect(servico.pedidos.map(({ endereco }) => endereco)).toEqual(['BuscarConfiguracaoPortal?AppVersion=2.07.00']);
});

test('sets the phone up', async ({ page, servico, telefone }) => {
  servico.config['pushId'] = 'push-da-igreja';
  await page.goto('/');
  await expect
    .poll(() => telefone.chamadas.map(({ metodo }) => metodo).filter((metodo) => !metodo.endsWith('addListener')))
    .toEqual(['StatusBar.setStyle', 'SplashScreen.hide', 'OneSignalCapacitor.initialize']);
});
