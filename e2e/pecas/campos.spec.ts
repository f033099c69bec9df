import { campo, escolher, expect, segurar, test, type Page, toast } from '../base.ts';

test.beforeEach(({ abrir }) => abrir('/amostras/campos'));

/** Types as a keyboard does that holds a text back until the person goes on. */
async function compor(page: Page, texto: string): Promise<void> {
  const teclado = await page.context().newCDPSession(page);
  for (let fim = 1; fim <= texto.length; fim++) {
    await teclado.send('Input.imeSetComposition', {
      text: texto.slice(0, fim),
      selectionStart: fim,
      selectionEnd: fim,
    });
  }
}

/** Types into a field. "<Tab>" presses that key, a text after "colar:" is pasted, and one after "compor:" composed. */
async function digitar(page: Page, rotulo: string, teclas: readonly string[]): Promise<void> {
  await campo(page, rotulo).fill('');
  for (const tecla of teclas) {
    if (tecla.startsWith('<')) {
      await page.keyboard.press(tecla.slice(1, -1));
    } else if (tecla.startsWith('colar:')) {
      await page.keyboard.insertText(tecla.slice(6));
    } else if (tecla.startsWith('compor:')) {
      await compor(page, tecla.slice(7));
      await page.keyboard.insertText(tecla.slice(7));
    } else {
      await page.keyboard.type(tecla);
    }
  }
}

async function escolherData(page: Page, rotulo: string, girar?: () => Promise<void>): Promise<void> {
  await page.getByRole('button', { name: rotulo }).click();
  await girar?.();
  await page.getByText('Confirmar').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
}

test('masks what a person types, pastes and deletes', async ({ page }) => {
  for (const [rotulo, teclas, texto] of [
    ['Celular', ['11988887777'], '(11) 98888-7777'],
    ['Celular', ['11988887777', '<Backspace>'], '(11) 9888-8777'],
    ['Celular', ['11988887777', ...Array(9).fill('<ArrowLeft>'), '<Backspace>', '9'], '(11) 98888-7777'],
    ['Celular', ['11988887777', ...Array(6).fill('<ArrowLeft>'), '5', '<Delete>'], '(11) 98885-7777'],
    ['Celular', ['119888877770'], '(11) 98888-7777'],
    ['Celular', ['colar:+55 (11) 98888-7777'], '(11) 98888-7777'],
    ['Celular', ['(011) 98888-7777'], '(11) 98888-7777'],
    ['Celular', ['colar:(011) 3333-4444'], '(11) 3333-4444'],
    ['Celular', ['5511988887777'], '(11) 98888-7777'],
    ['Celular', ['55988887777'], '(55) 98888-7777'],
    ['Celular', ['55984123456', ...Array(4).fill('<ArrowLeft>'), '7', '<Delete>'], '(55) 98412-7456'],
    ['Celular', ['08007031234'], '0800 703 1234'],
    ['Celular', ['+1 212 555 1234'], '+1 212 555 1234'],
    ['Celular', ['(+351) 912 345 678'], '(+351) 912 345 678'],
    ['Celular', ['+53 55 1234 5678', '<Home>', '<ArrowRight>', '<ArrowRight>', '<Delete>', '2'], '+52 55 1234 5678'],
    ['Celular', ['(+55) 11 98888-7777'], '(11) 98888-7777'],
    ['Celular', ['+11 98888-7777'], '(11) 98888-7777'],
    ['Celular', ['+1 98888-7777', '<Home>', '<ArrowRight>', '2'], '(21) 98888-7777'],
    ['Celular', ['colar:\u202A+11 98888-7777\u202C'], '(11) 98888-7777'],
    ['Celular', ['colar:\u202A+51 987 654 321\u202C'], '+51 987 654 321'],
    ['Celular', ['+68 139 1234 5678', '<Home>', '<ArrowRight>', '<Delete>', '<Delete>', '86'], '+86 139 1234 5678'],
    ['Celular', ['1198', 'compor:8887777'], '(11) 98888-7777'],
    ['CPF', ['529982247259'], '529.982.247-25'],
    ['CPF', ['compor:52998224725'], '529.982.247-25'],
  ] as const) {
    await digitar(page, rotulo, teclas);
    await expect(campo(page, rotulo), teclas.join(' ')).toHaveValue(texto);
  }
});

/** What a person types, what the field then shows, and the number that it stands for. */
const QUANTIAS = [
  ['1.234,56', 'R$ 1.234,56', 1234.56],
  ['1234.56', 'R$ 1.234,56', 1234.56],
  ['1234,567', 'R$ 1.234,56', 1234.56],
  ['1234.567', 'R$ 1.234,56', 1234.56],
  ['R$ 12,5', 'R$ 12,5', 12.5],
  ['12.50', 'R$ 12,50', 12.5],
  ['0.125', 'R$ 0,12', 0.12],
  ['1.234', 'R$ 1.234', 1234],
  ['12.345.678,9', 'R$ 12.345.678,9', 12345678.9],
] as const;

test('an amount is worth what the person wrote, key by key, composed or pasted', async ({ page }) => {
  const confere = async (texto: string, numero: number, como: string) => {
    await expect(campo(page, 'Oferta'), como).toHaveValue(texto);
    await expect(page.getByTestId('quantia'), como).toHaveText(String(numero));
  };
  for (const [escrito, texto, numero] of QUANTIAS) {
    await digitar(page, 'Oferta', [escrito]);
    await confere(texto, numero, escrito);
    for (const teclas of [`colar:${escrito}`, `compor:${escrito}`]) {
      await digitar(page, 'Oferta', [teclas]);
      await confere(texto, numero, teclas);
    }
    await campo(page, 'Oferta').fill(escrito); // as the browser fills a form
    await confere(texto, numero, `preencher:${escrito}`);
  }
  await digitar(page, 'Oferta', ['1234', '<Backspace>']);
  await confere('R$ 123', 123, 'a digit deleted');
  await digitar(page, 'Oferta', ['12', '<Backspace>', '<Backspace>']);
  await confere('', 0, 'all deleted');
  for (const toques of [0, 1, 2, 3, 4]) {
    await digitar(page, 'Oferta', ['0,00', ...Array(toques).fill('<ArrowLeft>'), '50']);
    await confere('R$ 50', 50, `typed into "R$ 0,00" after ${toques} steps to the left`);
  }
  const esquerda = (vezes: number) => Array<string>(vezes).fill('<ArrowLeft>');
  for (const [teclas, texto, numero] of [
    [['100,00', ...esquerda(5), '<Backspace>', '2'], 'R$ 200,00', 200],
    [['50,00', ...esquerda(5), '<Delete>', '1', '5'], 'R$ 150,00', 150],
    [['100,00', ...esquerda(5), '<Backspace>', '<End>', '7'], 'R$ 7', 7],
    [['100,00', ...esquerda(5), '<Backspace>', '<Backspace>', '30'], 'R$ 30', 30],
    [['100', ...esquerda(2), '<Backspace>', '<Backspace>', '30'], 'R$ 30', 30],
    [['10', '<ArrowLeft>', '<Backspace>', '<Backspace>', '30'], 'R$ 30', 30],
    [['100,00', ...esquerda(5), '<Backspace>', ',50'], 'R$ 0,50', 0.5],
    [['100,00', ...esquerda(5), '<Backspace>', 'colar:250'], 'R$ 250', 250],
    [['0,00', 'compor:50'], 'R$ 50', 50],
    [['1234', 'compor:5', 'compor:,5'], 'R$ 12.345,5', 12345.5],
    [['100,00', ...esquerda(5), '<Backspace>', '<Tab>', '<Shift+Tab>', '<Home>', '30'], 'R$ 30', 30],
    [['100,00', ...esquerda(6), '<Delete>', '<Delete>', '3'], 'R$ 30,00', 30],
    [['0,00', ...esquerda(2), '<Backspace>', '50'], 'R$ 50', 50],
    [['0,00', '<Home>', '<Backspace>', '50'], 'R$ 50', 50],
    [['0,00', ',50'], 'R$ 0,50', 0.5],
  ] as const) {
    await digitar(page, 'Oferta', teclas);
    await confere(texto, numero, teclas.join(' '));
  }
  await digitar(page, 'Oferta', ['0,05']);
  await confere('R$ 0,05', 0.05, 'a few cents');
  await digitar(page, 'Oferta', ['12.50', '<Tab>', '<Shift+Tab>', '<End>', '0']);
  await confere('R$ 12,50', 12.5, 'a digit too many, later');
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type('1.500');
  await confere('R$ 1.500', 1500, 'written over');
});

test('sends what the fields hold, those of a list too', async ({ page }) => {
  await campo(page, 'CPF').fill('123.456.789-00');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByRole('alert')).toContainText('Nome completo: preenchimento obrigatório.');
  await expect(page.getByRole('alert')).toContainText('CPF inválido.');
  await expect(page.getByTestId('enviado')).toBeEmpty();

  await campo(page, 'CPF').fill('123.456.789-09');
  await campo(page, 'Nome completo').fill('Ana');
  await campo(page, 'Número').fill('42');
  await campo(page, 'Recado').fill('1133334444');
  await campo(page, 'Celular').click();
  await compor(page, '1133334444');
  await campo(page, 'Nome do filho 2').fill('Ester');
  await campo(page, 'Valor do filho 2').click();
  await page.keyboard.type('1234');
  await compor(page, '5');
  await page.keyboard.press('Enter');

  await expect(page.getByTestId('enviado')).not.toBeEmpty();
  const enviado = JSON.parse(await page.getByTestId('enviado').innerText());
  expect(enviado).toMatchObject({
    nome: 'Ana',
    numero: 42,
    travado: 'fica como está',
    resposta: 'Às vezes',
    celular: '(11) 3333-4444',
    recado: '(11) 3333-4444',
    filhos: [
      { nome: 'Davi', valor: 'R$ 12,50' },
      { nome: 'Ester', valor: 'R$ 12.345' },
    ],
  });
});

test('a number is sent as its field shows it, whatever was typed or pasted', async ({ page }) => {
  await campo(page, 'Nome completo').fill('Ana');
  await campo(page, 'Recado').clear(); // holds two numbers, which can't be sent
  for (const [teclas, texto, valor] of [
    [['12-3B4'], '1234', 1234],
    [['1578'], '1578', 1578],
    [['colar:S/N'], '', null],
    [['colar:12-34'], '12-34', '12-34'],
    [['colar:123 A', '<ArrowLeft>', '<Backspace>', '<Delete>'], '123', 123],
  ] as const) {
    await digitar(page, 'Número', teclas);
    await campo(page, 'Número').hover();
    await page.mouse.wheel(0, 100); // the browser's own number fields count down
    await page.getByRole('button', { name: 'Salvar' }).click();
    await expect(campo(page, 'Número'), teclas.join(' ')).toHaveValue(texto);
    await expect(page.getByTestId('enviado')).toContainText(`"numero": ${JSON.stringify(valor)},`);
  }
});

test('somebody who types in a list is not interrupted when it grows', async ({ page }) => {
  await page.getByRole('button', { name: 'Chegar filho' }).click();
  await campo(page, 'Nome do filho 1').click();
  await page.keyboard.press('End');
  await page.keyboard.type(' Pra');
  await expect(campo(page, 'Nome do filho 3')).toHaveValue('Rute');
  await page.keyboard.type('do');
  await expect(campo(page, 'Nome do filho 1')).toHaveValue('Davi Prado');
});

test('shows what the screen writes', async ({ page }) => {
  await expect(campo(page, 'Recado')).toHaveValue('3333-4444 ou (11) 98888-7777');
  await page.getByRole('button', { name: 'Escrever valores' }).click();
  await expect(campo(page, 'Celular')).toHaveValue('(11) 98888-7777');
  await expect(campo(page, 'CPF')).toHaveValue('529.982.247-25');
  await expect(campo(page, 'Oferta')).toHaveValue('R$ 1.234,50');
  await expect(page.getByTestId('quantia')).toHaveText('1234.5');
  // The amount is typed behind the 0 that the screen has written.
  await campo(page, 'Valor do filho 1').click();
  await page.keyboard.press('End');
  await page.keyboard.type('1.500,5');
  await expect(campo(page, 'Valor do filho 1')).toHaveValue('R$ 1.500,5');
});

test('a pick list keeps a value until its options are there, and a stored answer also without its option', async ({
  page,
}) => {
  await page.getByRole('button', { name: 'Chegar igrejas' }).click();
  await expect(page.getByLabel('Igreja, Jardim das Flores')).toBeAttached();
  await page.getByRole('button', { name: 'Tirar igrejas' }).click();
  await expect(page.getByLabel('Igreja, Jardim das Flores')).toHaveCount(0);
  await page.getByRole('button', { name: 'Chegar igrejas' }).click();
  await page.locator('ion-select', { has: page.getByLabel('Igreja, Escolha') }).click();
  await expect(page.getByRole('radio', { name: 'Jardim das Flores' })).not.toBeChecked();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });

  await escolher(page, 'Sexo', 'FEMININO');
  await expect(page.getByLabel('Sexo, FEMININO')).toBeAttached();
  await escolher(page, 'Frequenta a escola bíblica?', 'Sim');
  await escolher(page, 'Frequenta a escola bíblica?', 'Às vezes');
  await expect(page.getByLabel('Frequenta a escola bíblica?, Às vezes')).toBeAttached();
});

for (const timezoneId of ['America/Rio_Branco', 'Asia/Tokyo']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });

    test('a date keeps its day', async ({ page }) => {
      await page.clock.setFixedTime(new Date(2026, 2, 10, 23, 30));
      const hoje = await page.evaluate(() => new Date().toLocaleDateString('pt-BR'));
      await escolherData(page, 'Data do encontro');
      await expect(page.getByRole('button', { name: `Data do encontro: ${hoje}` })).toBeVisible();

      await page.getByRole('button', { name: 'Escrever valores' }).click();
      await escolherData(page, 'Data de nascimento');
      await expect(page.getByRole('button', { name: 'Data de nascimento: 14/08/1919' })).toBeVisible();
    });
  });
}

test('a birth date opens thirty years back, and is written by "Confirmar" alone', async ({ page }) => {
  await page.clock.setFixedTime(new Date(2026, 2, 10, 12));
  // A tap on a wheel that still turns is lost.
  const girar = () =>
    expect(async () => {
      await page.locator('.year-column').getByText('1999').click();
      await expect(page.locator('.year-column [part~="active"]')).toHaveText('1999', { timeout: 1500 });
    }).toPass();
  await page.getByRole('button', { name: 'Data de nascimento' }).click();
  await expect(page.locator('.year-column [part~="active"]')).toHaveText('1996');
  await girar();
  await page.keyboard.press('Escape');
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await expect(page.getByRole('button', { name: 'Data de nascimento: não informada' })).toBeVisible();
  await escolherData(page, 'Data de nascimento', girar);
  await expect(page.getByRole('button', { name: 'Data de nascimento: 10/03/1999' })).toBeVisible();
});

test('finds the address of a postcode; the latest one typed counts', async ({ page, servico }) => {
  const endereco = (rua: string) => ({ endereco: ` ${rua} `, bairro: 'Centro', cidade: 'Campinas', uf: 'SP' });
  const cep = campo(page, 'CEP');
  servico.mudar('BuscarCep', { corpo: endereco('Rua Atrasada'), demora: 500 });
  await cep.pressSequentially('01310100');
  await expect.poll(() => servico.pedidosDe('BuscarCep').length).toBe(1);
  servico.mudar('BuscarCep', { corpo: endereco('Rua das Flores') });
  await cep.fill('13010-000');
  await expect(campo(page, 'Endereço')).toHaveValue('Rua das Flores');
  await expect(page.getByText('Localizado Endereço com sucesso..')).toHaveCount(1);

  // A small town may have a single postcode, for which the service knows no street.
  servico.mudar('BuscarCep', { corpo: { endereco: '', bairro: null, cidade: 'Holambra', uf: 'SP' } });
  await cep.fill('13825-000');
  await expect(campo(page, 'Cidade')).toHaveValue('Holambra');
  await expect(campo(page, 'Endereço'), 'no street of another town').toHaveValue('');

  await campo(page, 'Endereço').fill('Rua das Tulipas');
  servico.mudar('BuscarCep', { corpo: { endereco: null } });
  await cep.fill('99999999');
  await expect(page.getByText('Não foi Localizado o Endereço...')).toBeVisible();
  servico.mudar('BuscarCep', { corpo: { cidade: 'Artur Nogueira' } });
  await cep.fill('13160000');
  await expect(campo(page, 'Cidade')).toHaveValue('Artur Nogueira');
  await expect(campo(page, 'Endereço'), 'what was typed stays').toHaveValue('Rua das Tulipas');
});

test('asks for a whole postcode only, and leaves whoever types on alone', async ({ page, servico }) => {
  const respostas = [
    [{ corpo: { cidade: 'Campinas' } }, 'Localizado Endereço com sucesso..'],
    [{ corpo: {} }, 'Não foi Localizado o Endereço...'],
    [{ status: 500 }, 'Atenção'],
  ] as const;
  for (const [resposta, mensagem] of respostas) {
    servico.mudar('BuscarCep', resposta);
    const soltar = await segurar(page, /BuscarCep/);
    await campo(page, 'CEP').fill('');
    await campo(page, 'CEP').pressSequentially('01310-100');
    await campo(page, 'Número').fill('12');
    await soltar();
    await expect(toast(page, mensagem)).toBeVisible();
    await page.keyboard.type('34');
    await expect(campo(page, 'Número')).toHaveValue('1234');
  }
  expect(servico.pedidosDe('BuscarCep').map(({ endereco }) => endereco)).toEqual(
    respostas.map(() => expect.stringContaining('cep=01310100')),
  );
});

test('adds up the amounts by category', async ({ page, abrir }) => {
  await abrir('/amostras/valores');
  await campo(page, 'Dízimo').pressSequentially('1000');
  await campo(page, 'Oferta').pressSequentially('12,5');
  await expect(page.getByText(/Total: R\$\s1\.012,50/)).toBeVisible();
  await page.getByRole('button', { name: 'Limpar' }).click();
  await expect(campo(page, 'Dízimo')).toHaveValue('');
  await expect(page.getByText(/Total: R\$\s0,00/)).toBeVisible();
  await page.getByRole('button', { name: 'Trocar' }).click();
  await expect(campo(page, 'Missões')).toBeVisible();
  await expect(campo(page, 'Dízimo')).toHaveCount(0);
});
