import { campo, expect, test, type Page } from '../base.ts';

async function arrastarParaEsquerda(page: Page, alvo: string): Promise<void> {
  // `hover` waits until the page has stopped scrolling. The drag starts above the fields, which would keep it.
  await page.getByTestId(alvo).hover({ position: { x: 320, y: 6 } });
  await page.mouse.down();
  const area = await page.getByTestId(alvo).boundingBox();
  await page.mouse.move(40, (area?.y ?? 0) + 6, { steps: 8 });
  await page.mouse.up();
}

test('walks through the slides of a form by button and by hand', async ({ page, abrir }) => {
  await abrir('/amostras/carrossel');
  await expect(page.getByRole('heading', { name: 'Passo 2' })).toBeVisible();
  await page.getByRole('button', { name: 'Anterior' }).click();
  await expect(page.getByText('Mudanças: 0')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Anterior' })).toBeDisabled();

  await campo(page, 'Nome').click();
  await page.keyboard.type('Ana');
  await page.keyboard.press('Tab');
  await page.keyboard.type('11988887777');
  await expect(campo(page, 'Celular')).toHaveValue('(11) 98888-7777');

  // The next field is on another slide: the keyboard passes it by.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Próximo' })).toBeFocused();

  await expect(page.locator('.cloned-input')).toHaveCount(0); // the page has scrolled to the field that had the focus
  await arrastarParaEsquerda(page, 'passos');
  await expect(page.getByText('Mudanças: 0 1')).toBeVisible();
  await page.getByRole('button', { name: 'Próximo' }).click();
  await expect(page.getByText('Mudanças: 0 1 2')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Próximo' })).toBeDisabled();
  await expect(campo(page, 'E-mail')).toBeInViewport();
});

test('a quick swipe turns the page, even if a busy phone hears of it late or a button under it has the focus', async ({
  page,
  abrir,
}) => {
  await abrir('/amostras/carrossel');
  await page.getByRole('button', { name: 'Ir para 2' }).waitFor();
  const destaque = page.getByTestId('destaques').locator('swiper-slide:not([inert]) button');
  const dedo = await page.context().newCDPSession(page);
  /** A finger keeps its own time, however busy page and machine are: 120 px to the left in 120 ms. */
  const deslizar = async () => {
    await destaque.scrollIntoViewIfNeeded(); // waits until the slides stand
    const { y } = (await destaque.boundingBox()) ?? { y: 0 };
    const inicio = (performance.timeOrigin + performance.now()) / 1000; // the test's own clock may be put forward
    const caminho = [0, 30, 60, 90, 120].map((distancia) =>
      dedo.send('Input.dispatchTouchEvent', {
        type: distancia ? 'touchMove' : 'touchStart',
        timestamp: inicio + distancia / 1000,
        touchPoints: [{ x: 300 - distancia, y: y + 30 }],
      }),
    );
    const fim = dedo.send('Input.dispatchTouchEvent', { type: 'touchEnd', timestamp: inicio + 0.12, touchPoints: [] });
    await Promise.all([...caminho, fim]);
  };
  /** The page is busy from the finger's coming on: before or after the carousel has heard of that. */
  const ocupar = (desde: 'pointerdown' | 'touchstart') =>
    page.evaluate((evento) => {
      const trabalhar = () => {
        const fim = performance.now() + 400;
        while (performance.now() < fim);
      };
      document.addEventListener(evento, trabalhar, { capture: true, once: true });
    }, desde);

  await ocupar('pointerdown');
  await deslizar();
  await expect(destaque).toHaveText('Retiro');
  await ocupar('touchstart');
  await deslizar();
  await expect(destaque).toHaveText('Batismo');
  await destaque.focus();
  await deslizar();
  await expect(destaque).toHaveText('Ceia do Senhor');
});

test('follows a replaced list of highlights', async ({ page, abrir }) => {
  await abrir('/amostras/carrossel');
  const pontos = page.getByTestId('destaques').getByRole('button', { name: /^Ir para/ });
  await expect(pontos).toHaveCount(4);
  await pontos.last().click();
  await expect(page.getByText('Ceia do Senhor')).toBeInViewport();
  await page.getByRole('button', { name: 'Trocar destaques' }).click();
  await expect(pontos).toHaveCount(2);
  await expect(page.getByText('Coral')).toBeInViewport();
});

test('a swipe over a row turns the page, one over the drawn switch turns the switch', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.Configuracao');
  const slide = page.locator('swiper-slide:not([inert])');
  const chave = slide.getByRole('switch').first();
  const ligada = await chave.isChecked();
  const arrastar = async (de: number, ate: number) => {
    const linha = slide.locator('app-chave-input').first();
    await linha.hover(); // waits until the slides stand
    const { y, height } = (await linha.boundingBox()) ?? { y: 0, height: 0 };
    await page.mouse.move(de, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(ate, y + height / 2, { steps: 8 });
    await page.mouse.up();
  };
  const desenho = await slide.locator('ion-toggle').first().locator('[part=track]').boundingBox();
  const [inicio, fim] = [(desenho?.x ?? 0) + 4, (desenho?.x ?? 0) + (desenho?.width ?? 0) - 4];
  await (ligada ? arrastar(fim, inicio - 20) : arrastar(inicio, fim + 20));
  await expect(chave).toBeChecked({ checked: !ligada });
  await expect(page.getByRole('heading', { name: 'notificações' })).toBeVisible();
  await arrastar(250, 40);
  await expect(page.getByRole('heading', { name: 'notificações' })).toBeHidden();
  await arrastar(40, 250);
  await expect(chave).toBeChecked({ checked: !ligada });
});
