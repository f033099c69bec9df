import type { Mudanca } from '../../local/servico.ts';
import {
  campo,
  comecou,
  expect,
  MEMBRO,
  passarUmMinuto,
  perderCodigo,
  responder,
  segurar,
  test,
  type Page,
} from '../base.ts';

const entrar = (page: Page) => page.getByRole('button', { name: 'Entrar', exact: true });
const espera = (page: Page) => page.locator('ion-loading');

async function preencher(page: Page, usuario = MEMBRO.email, senha = MEMBRO.senha): Promise<void> {
  await campo(page, 'Usuário').fill(usuario);
  await campo(page, 'Senha').fill(senha);
}

const sessao = (page: Page) =>
  page.evaluate(() => Object.keys(localStorage).filter((chave) => chave.startsWith('Key')).length > 0);

test.beforeEach(async ({ servico }) => {
  Object.assign(servico.dados.portal, { loginObrigatorio: true, paginaInicial: '/ajuda' });
});

test('signs in once, however often it is pressed, and opens the start page', async ({ page, servico }) => {
  servico.mudar('token', { demora: 200 });
  await page.goto('/');
  await entrar(page).click();
  await expect(page.getByText('Usuário: preenchimento obrigatório.')).toBeVisible();
  await preencher(page, 'membro+a&b=c@veredaviva.example', 'çã &=+%');
  await campo(page, 'Senha').press('Enter');
  await campo(page, 'Senha').press('Enter');
  await expect(page.getByText('Usuário ou senha incorreto.')).toBeVisible();
  await expect(espera(page)).toHaveCount(0);
  expect(servico.pedidosDe('token').map(({ corpo }) => corpo)).toEqual([
    { grant_type: 'password', username: 'membro+a&b=c@veredaviva.example', password: 'çã &=+%' },
  ]);

  await preencher(page);
  await entrar(page).dblclick();
  await expect(page).toHaveURL('/ajuda');
  await expect(espera(page)).toHaveCount(0);
  expect(servico.pedidosDe('token')).toHaveLength(2);
  expect(await sessao(page)).toBe(true);
  expect(await page.evaluate(() => navigation.canGoBack), 'nothing lies below the start page').toBe(false);

  // The user name is remembered for the next sign-in.
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(campo(page, 'Usuário')).toHaveValue(MEMBRO.email);
});

test('the keyboard alone signs in, also with the blank that phones write behind a suggested name', async ({
  page,
  servico,
}) => {
  await page.goto('/');
  await comecou(page);
  await page.keyboard.press('Tab');
  await page.keyboard.type(`${MEMBRO.email} `);
  await page.keyboard.press('Tab');
  await page.keyboard.type('errada ');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Usuário ou senha incorreto.')).toBeVisible();
  await expect(espera(page)).toHaveCount(0);
  await expect(campo(page, 'Senha')).toBeFocused();
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type(MEMBRO.senha);
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/ajuda');
  expect(servico.pedidosDe('token').map(({ corpo }) => corpo)).toEqual(
    ['errada ', MEMBRO.senha].map((password) => ({ grant_type: 'password', username: MEMBRO.email, password })),
  );
  expect(await page.evaluate(() => localStorage.getItem('KeyUsuario'))).toBe(MEMBRO.email);
});

test.describe('a failed sign-in', () => {
  const SEM_RESPOSTA = 'Não foi possível concluir a operação. Verifique a sua conexão e tente novamente.';
  const casos: [string, string, Mudanca, { texto: string; sessao?: boolean }][] = [
    ['a text', 'token', { status: 400, corpo: 'Conta bloqueada.' }, { texto: 'Conta bloqueada.' }],
    ['a message', 'token', { status: 401, corpo: { mensagem: 'Senha vencida.' } }, { texto: 'Senha vencida.' }],
    ['another body', 'token', { status: 400, corpo: { erro: 7 } }, { texto: 'Usuário ou senha incorreto.' }],
    ['a later refusal', 'BuscarLiberarAcesso', { status: 401, corpo: 'Sem acesso.' }, { texto: 'Sem acesso.' }],
    [
      'a text in place of the person',
      'BuscarLiberarAcesso',
      { corpo: '"Acesso suspenso."' },
      { texto: 'Acesso suspenso.' },
    ],
    ['a server error', 'token', { status: 500, corpo: 'erro interno' }, { texto: 'erro interno' }],
    ['a lost connection', 'BuscarLiberarAcesso', { queda: true }, { texto: SEM_RESPOSTA }],
    ['a session refused at start-up', 'BuscarUsuario', { status: 401, corpo: 'x' }, { texto: SEM_RESPOSTA }],
    ['a failed start-up', 'BuscarUsuario', { status: 500, corpo: 'x' }, { texto: SEM_RESPOSTA, sessao: true }],
  ];
  for (const [nome, endpoint, mudanca, { texto, sessao: fica = false }] of casos) {
    test(nome, async ({ page, servico }) => {
      await page.goto('/');
      servico.mudar(endpoint, mudanca);
      await preencher(page);
      await entrar(page).click();
      await expect.poll(() => servico.pedidosDe(endpoint).length).toBeGreaterThan(0);
      await expect(espera(page)).toHaveCount(0);
      await expect(entrar(page)).toBeEnabled();
      await expect(page.getByRole('alert')).toHaveText([texto]);
      await expect(page).toHaveURL('/login');
      await expect(campo(page, 'Senha')).toHaveValue(MEMBRO.senha);
      expect(await sessao(page)).toBe(fica);
      await page.getByRole('button', { name: 'Não possui cadastro?' }).click();
      await expect.poll(() => servico.pedidosDe('PermiteAutoCadastro')).toHaveLength(1);
      const [{ cabecalhos }] = servico.pedidosDe('PermiteAutoCadastro');
      expect(!!cabecalhos.authorization, 'whoever uses the phone next is nobody yet').toBe(fica);
    });
  }
});

test('whoever has signed in stays so when the code of the first page can’t be had', async ({ page }) => {
  await page.goto('/');
  const devolver = await perderCodigo(page, 'app-ajuda');
  await preencher(page);
  await entrar(page).click();
  await expect(page.locator('ion-toast')).toContainText('Verifique a sua conexão');
  expect(await sessao(page)).toBe(true);
  await devolver();
  await entrar(page).click();
  await expect(page).toHaveURL('/ajuda');
});

test('signs in also when the code of the waiting sign can’t be had, and offers no reload meanwhile', async ({
  page,
}) => {
  const tratados: string[] = [];
  page.on('console', (linha) => linha.text().startsWith('ERROR') && tratados.push(linha.text()));
  await perderCodigo(page, 'LoadingController');
  await page.goto('/');
  await preencher(page);
  await entrar(page).click();
  await expect(page).toHaveURL('/ajuda');
  expect(tratados).toEqual([]);
});

test.describe('a service that refuses its settings to visitors, once these are asked for again', () => {
  const UM_SEGUNDO = 1000; // longer than the application waits before it ends a session

  test.beforeEach(async ({ page }) => {
    await page.route(/BuscarConfiguracaoPortal/, (rota) =>
      rota.request().headers()['authorization']
        ? rota.fallback()
        : rota.fulfill({ status: 401, json: { podeAutoCadastro: true } }),
    );
    await page.goto('/');
    await comecou(page);
  });

  for (const endpoint of ['token', 'BuscarLiberarAcesso']) {
    test(`lets a person in: with "${endpoint}"`, async ({ page }) => {
      await preencher(page);
      const soltar = await segurar(page, new RegExp(endpoint));
      if (endpoint === 'token') {
        await passarUmMinuto(page);
      } else {
        await page.route(/token$/, (rota) => passarUmMinuto(page).then(() => rota.fallback()));
      }
      await entrar(page).click();
      await page.waitForTimeout(UM_SEGUNDO);
      await soltar();
      await expect(page).toHaveURL('/ajuda');
      await page.waitForTimeout(UM_SEGUNDO);
      expect(await sessao(page)).toBe(true);
    });
  }

  test('leaves a registration as it is typed', async ({ page, servico }) => {
    servico.mudar('CadastrarPessoaApp', { corpo: { sucesso: false, mensagem: 'E-mail já cadastrado.' } });
    await page.getByRole('button', { name: 'Não possui cadastro?' }).click();
    await campo(page, 'Nome completo').fill('Ana Souza');
    await campo(page, 'E-mail').fill('ana@correio.example');
    await passarUmMinuto(page);
    await page.getByRole('button', { name: 'Salvar' }).click();
    await expect(page.getByRole('alert')).toHaveText('E-mail já cadastrado.');
    await page.waitForTimeout(UM_SEGUNDO);
    await expect(campo(page, 'Nome completo')).toHaveValue('Ana Souza');
  });
});

test('gives up a sign-in that nobody answers, and is not signed in later', async ({ page }) => {
  await page.clock.install();
  await page.goto('/');
  const soltar = await segurar(page, /\/token$/);
  await preencher(page);
  const pedido = page.waitForRequest(/\/token$/); // its limit begins with it
  await entrar(page).click();
  await pedido;
  await expect(espera(page)).toBeVisible();
  await page.clock.fastForward('00:31');
  await expect(espera(page)).toHaveCount(0);
  await expect(entrar(page)).toBeEnabled();
  await soltar();
  await page.clock.fastForward('00:05');
  await expect(page).toHaveURL('/login');
  expect(await sessao(page)).toBe(false);
});

test('lets a person of two churches choose one', async ({ page, servico }) => {
  await page.goto('/');
  await preencher(page, 'duas@veredaviva.example');
  await entrar(page).click();
  const folha = page.locator('ion-action-sheet');
  await expect(folha.getByRole('button')).toHaveText([
    'Igreja Vereda Viva - Sede',
    "Igreja Vereda Viva - Olho d'Água & Região",
    'Cancelar',
  ]);
  await folha.getByRole('button', { name: 'Cancelar' }).click();
  await expect(folha).toHaveCount(0);
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(await sessao(page)).toBe(false);

  // Nobody is bound to a choice with which the sign-in has failed.
  servico.mudar('BuscarLiberarAcesso', { status: 500, corpo: 'Tente mais tarde.', vezes: 1 });
  await entrar(page).click();
  await folha.getByRole('button', { name: 'Sede' }).click();
  await expect(page.getByRole('alert')).toHaveText('Tente mais tarde.');

  await entrar(page).click();
  await folha.getByRole('button', { name: 'Olho d' }).dblclick();
  await expect(page).toHaveURL('/ajuda');
  expect(servico.pedidosDe('token').map(({ cabecalhos }) => cabecalhos['banco-selecionado'])).toEqual([
    '',
    '',
    'veredaviva',
    '',
    'veredaviva_olhodagua',
  ]);
  expect(await page.evaluate(() => localStorage.getItem('KeyBanco'))).toBe('veredaviva_olhodagua');
});

test('opens no page for members once the member has signed out', async ({ page, servico, entrar: comSessao }) => {
  Object.assign(servico.dados.portal, { loginObrigatorio: false, paginaInicial: '/homeusuario' });
  await comSessao();
  await page.goto('/');
  await page.getByRole('button', { name: 'sair' }).click();
  await page.getByRole('button', { name: 'Sim' }).click();
  await page.getByRole('button', { name: 'Entrar sem login' }).click();
  await expect(page).toHaveURL('/r/home');
});

test('shows a visitor nothing of what the leader before was allowed to', async ({ page, servico }) => {
  Object.assign(servico.dados.portal, { loginObrigatorio: false, paginaInicial: '/home' });
  const menu = page.getByRole('navigation', { name: 'Menu principal' });
  const abrirMenu = () => page.getByRole('button', { name: 'Abrir o menu' }).click();
  await page.goto('/');
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await preencher(page, 'lider@veredaviva.example');
  await entrar(page).click();
  await abrirMenu();
  await expect(menu.getByRole('link', { name: 'Estatísticas' })).toBeVisible();
  await menu.getByRole('link', { name: 'Destaques' }).click();
  await page.getByRole('button', { name: 'Meu perfil', exact: true }).click();
  await page.getByRole('button', { name: 'sair' }).click();
  await responder(page, 'Sim');
  await page.getByRole('button', { name: 'Entrar sem login' }).click();
  await abrirMenu();
  await expect(menu.getByRole('link', { name: 'Agenda Igreja' })).toBeVisible();
  await expect(menu.getByRole('link', { name: 'Estatísticas' })).toHaveCount(0);
});

test.describe('a browser that keeps nothing', () => {
  const proibicoes = {
    'its storage is forbidden': () =>
      ['localStorage', 'sessionStorage'].forEach((nome) =>
        Object.defineProperty(window, nome, {
          get: () => {
            throw new DOMException('proibido', 'SecurityError');
          },
        }),
      ),
    'its storage is full': () => {
      Storage.prototype.setItem = () => {
        throw new DOMException('cheio', 'QuotaExceededError');
      };
    },
  };
  for (const [nome, proibir] of Object.entries(proibicoes)) {
    test(nome, async ({ page, servico }) => {
      servico.dados.portal['paginaInicial'] = '/Home.PessoaVeiculo';
      await page.addInitScript(proibir);
      await page.goto('/');
      await preencher(page);
      await entrar(page).click();
      await expect(page).toHaveURL('/r/Home.PessoaVeiculo');
      await expect.poll(() => servico.pedidosDe('ListarVeiculo').length).toBeGreaterThan(0);
      await page.getByRole('button', { name: 'Meu perfil', exact: true }).click();
      await expect(page.getByRole('button', { name: MEMBRO.nome })).toBeVisible();
    });
  }
});

test('what lies over a page goes with it', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Não possui cadastro?' }).click();
  await page.locator('ion-select', { hasText: 'NÃO INFORMADO' }).click();
  await expect(page.getByRole('radio', { name: 'FEMININO' })).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/login');
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test.describe('the phone', () => {
  const daPessoa = /^OneSignalCapacitor\.(?!addListener)/;

  test('is told who the person is', async ({ page, servico, telefone }) => {
    servico.config['pushId'] = 'push-da-igreja';
    await page.goto('/');
    await preencher(page);
    await expect.poll(() => telefone.chamadas.some(({ metodo }) => metodo.endsWith('.initialize'))).toBe(true);
    // Once only the start after the sign-in fails: the person is signed in all the same.
    servico.mudar('BuscarUsuario', { status: 500, corpo: 'x', vezes: 1 });
    for (const pagina of ['/login', '/ajuda']) {
      telefone.chamadas.length = 0;
      await entrar(page).click();
      await expect
        .poll(() => telefone.chamadas.filter(({ metodo }) => daPessoa.test(metodo)))
        .toEqual([
          { metodo: 'OneSignalCapacitor.initialize', opcoes: { appId: 'push-da-igreja' } },
          { metodo: 'OneSignalCapacitor.requestPermission', opcoes: expect.anything() },
          { metodo: 'OneSignalCapacitor.optInPushSubscription', opcoes: undefined },
          { metodo: 'OneSignalCapacitor.removeTags', opcoes: { keys: ['banco', 'idUserPush'] } },
          {
            metodo: 'OneSignalCapacitor.addTags',
            opcoes: { tags: { banco: 'VEREDAVIVA', idUserPush: `VEREDAVIVA-${MEMBRO.codigo}` } },
          },
        ]);
      await expect(page).toHaveURL(pagina);
    }
  });

  test('keeps the sign-in page until the answer is there, whatever the back key is pressed', async ({
    page,
    servico,
    telefone: _,
  }) => {
    Object.assign(servico.dados.portal, { loginObrigatorio: false, paginaInicial: '/home' });
    await page.goto('/');
    await page.getByRole('button', { name: 'Carteirinha Virtual' }).click();
    await preencher(page, MEMBRO.email, 'errada');
    const soltar = await segurar(page, /token/);
    await entrar(page).click();
    await expect(espera(page)).toBeVisible();
    await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
    await soltar();
    await expect(page.getByText('Usuário ou senha incorreto.')).toBeVisible();
    await expect(espera(page)).toBeHidden();
    await expect(page).toHaveURL('/login');
    await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
    await expect(page).toHaveURL('/r/home');
  });

  test('is not told of the support staff', async ({ page, servico, telefone }) => {
    servico.dados.pessoas[0].email = 'pivotadm@veredaviva.example';
    await page.goto('/');
    await preencher(page, 'pivotadm@veredaviva.example');
    telefone.chamadas.length = 0;
    await entrar(page).click();
    await expect(page).toHaveURL('/ajuda');
    await expect(espera(page)).toHaveCount(0);
    expect(telefone.chamadas.filter(({ metodo }) => metodo.endsWith('Tags'))).toEqual([]);
  });
});

test.describe('a forgotten password', () => {
  const casos: [string, Mudanca, string, string][] = [
    ['sent', {}, 'Enviamos um e-mail', 'success'],
    ['unknown', { corpo: 'Usuário não localizado.' }, 'Usuário não localizado.', 'warning'],
    ['unknown, said first', { corpo: 'Não localizado: confira o e-mail.' }, 'Não localizado', 'warning'],
    ['refused', { status: 400, corpo: { mensagem: 'Tente mais tarde.' } }, 'Tente mais tarde.', 'danger'],
  ];
  for (const [nome, mudanca, texto, cor] of casos) {
    test(nome, async ({ page, servico }) => {
      servico.mudar('EsqueceuSenha', mudanca);
      await page.goto('/');
      const esqueceu = page.getByRole('button', { name: 'Esqueceu sua senha?' });
      if (nome === 'sent') {
        await esqueceu.click();
        await expect(page.locator('ion-toast')).toContainText('Por favor, informe seu e-mail para continuar!');
        await page.locator('ion-toast').getByRole('button').click();
        await expect(page.locator('ion-toast')).toHaveCount(0);
      }
      const usuario = nome === 'sent' ? MEMBRO.email : '<i>a+b</i> & c';
      await campo(page, 'Usuário').fill(`${usuario} `); // phones write a blank behind a suggested name
      await esqueceu.dblclick();
      await expect(page.locator('ion-alert')).toContainText(`para o endereço: ${usuario}?`);
      const porEmail = page.getByText('A confirmação vai por e-mail, para o endereço do seu cadastro.');
      await expect(porEmail).toHaveCount(usuario === MEMBRO.email ? 0 : 1);
      await page.getByRole('button', { name: 'Confirmar' }).click();
      await expect(page.locator('ion-toast')).toContainText(texto);
      await expect(page.locator('ion-toast')).toHaveClass(new RegExp(`ion-color-${cor}`));
      await expect(espera(page)).toHaveCount(0);
      expect(servico.pedidosDe('EsqueceuSenha').map(({ endereco }) => endereco)).toEqual([
        `EsqueceuSenha?LoginUsuario=${encodeURIComponent(usuario)}`,
      ]);
    });
  }
});

test('does not ask for a second e-mail when the answer about the first was lost', async ({ page, servico }) => {
  await page.goto('/');
  servico.mudar('EsqueceuSenha', { queda: true });
  await campo(page, 'Usuário').fill(MEMBRO.email);
  await page.getByRole('button', { name: 'Esqueceu sua senha?' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.locator('ion-alert')).toContainText('Confira a sua caixa de entrada');
  await expect(page.locator('ion-toast')).toHaveCount(0);
});

test('tells of a lost connection, and takes the next press once it is back', async ({ page, context }) => {
  await page.goto('/');
  await comecou(page);
  // The code of the dialogs is fetched while the browser is idle; the test waits for it before going offline.
  await page.evaluate(async () => {
    await new Promise<unknown>((ocioso) => requestIdleCallback(ocioso));
    const chegados = () => performance.getEntriesByType('resource').length;
    for (let antes = 0; antes !== chegados();) {
      antes = chegados();
      await new Promise((passado) => setTimeout(passado, 500));
    }
  });
  await context.setOffline(true);
  await preencher(page);
  await page.getByRole('button', { name: 'Esqueceu sua senha?' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.locator('ion-toast')).toContainText('Verifique a sua conexão');
  await context.setOffline(false);
  await expect(espera(page)).toHaveCount(0);
  await entrar(page).click();
  await expect(page).toHaveURL('/ajuda');
});

test.describe('what each build offers beside the sign-in', () => {
  const TODOS = ['Não possui cadastro?', 'Precisa de ajuda?', 'Entrar sem login'];
  const casos = [
    { build: 'a church', portal: { loginObrigatorio: false }, config: {}, botoes: TODOS },
    { build: 'a church that demands sign-in', portal: { podeAutoCadastro: false }, config: {}, botoes: [TODOS[1]] },
    {
      build: 'a convention',
      portal: { loginObrigatorio: false },
      config: { convencao: 'sul' },
      botoes: TODOS.slice(0, 2),
    },
    { build: 'generic', portal: { loginObrigatorio: false }, config: { appId: 'portal' }, botoes: [TODOS[1]] },
  ];
  for (const { build, portal, config, botoes } of casos) {
    test(build, async ({ page, servico }) => {
      Object.assign(servico.dados.portal, { paginaInicial: '/login' }, portal);
      servico.config = config;
      await page.goto('/');
      await expect(page.locator('app-login nav ion-button')).toHaveText(botoes);
      if (config.convencao) {
        await preencher(page);
        await entrar(page).click();
        await expect(page).toHaveURL('/r/homedestaques');
      }
    });
  }
});
