import { devices } from '@playwright/test';
import type { ServicoLocal } from '../../local/servico.ts';
import {
  abrirPerfil,
  botao,
  campo,
  comecou,
  escolher,
  escolherAcao,
  expect,
  fecharMensagem,
  LIDER,
  MEMBRO,
  passarUmMinuto,
  preencherLogin,
  responder,
  segurar,
  test,
  type Page,
  toast,
} from '../base.ts';

const pergunta = (page: Page) => page.locator('ion-alert', { hasText: 'Não dá mais para salvar' });
const historico = (page: Page) =>
  page.evaluate(() => navigation.entries().map(({ url }) => new URL(url ?? '').pathname));

/** The service refuses the session from now on; the application notices it with the next request after a minute. */
async function expirar(page: Page, servico: ServicoLocal, ...endpoints: string[]): Promise<void> {
  servico.mudar('BuscarConfiguracaoPortal', { status: 401, corpo: '', vezes: 1 }); // visitors get it again
  for (const endpoint of ['BuscarUsuario', ...endpoints]) {
    servico.mudar(endpoint, { status: 401, corpo: '' });
  }
  await passarUmMinuto(page);
}

async function entrarDeNovo(page: Page, pessoa: typeof MEMBRO): Promise<void> {
  await preencherLogin(page, pessoa);
  await expect(page).toHaveURL('/r/home');
}

async function sair(page: Page): Promise<void> {
  await botao(page, 'Meu perfil').click();
  await botao(page, 'sair').click();
  await responder(page, 'Sim');
  await expect(page.locator('app-login')).toBeVisible();
}

test.describe('what is typed stays to be read when the session ends, and the next page is the sign-in', () => {
  const saidas: Record<string, (page: Page) => Promise<unknown>> = {
    'by the menu': async (page) => {
      await botao(page, 'Abrir o menu').click();
      await page.getByRole('link', { name: 'Destaques' }).click();
    },
    'by the back key': (page) => page.evaluate(() => document.dispatchEvent(new Event('backbutton'))),
    'by the browser’s "back"': (page) => page.goBack(),
    'by the bottom bar': (page) => botao(page, 'Agenda da igreja').click(),
  };
  for (const [saida, ir] of Object.entries(saidas)) {
    test(saida, async ({ page, servico, telefone: _, entrar, abrir }) => {
      await entrar();
      await abrir('/home');
      await abrirPerfil(page, 'Dados Profissionais');
      const empresa = campo(page, 'Nome Completo da empresa');
      await expect(empresa).toHaveValue(/\S/);
      await empresa.fill('Colégio Vereda');
      await expirar(page, servico, 'SalvarProfissional');
      await botao(page, 'Salvar').click();
      await pergunta(page).getByRole('button', { name: 'Ficar' }).click();
      await pergunta(page).waitFor({ state: 'detached' });
      await expect(botao(page, 'Entrar')).toBeVisible();
      await expect(empresa).toHaveValue('Colégio Vereda');

      await ir(page);
      await expect(page.locator('app-login')).toBeVisible();
      await expect(page.locator('app-layout-lg')).toHaveCount(0);
      await expect.poll(async () => new Set(await historico(page))).toEqual(new Set(['/login']));
    });
  }
});

test('what is typed in a modal stays too, also where nobody may look around without signing in', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  servico.config = { appId: 'portal' };
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await botao(page, 'Incluir Veículo').click();
  await campo(page, 'Placa').fill('NOV4A11');
  await expirar(page, servico, 'SalvarVeiculo');
  await botao(page, 'Salvar').click();
  await pergunta(page).getByRole('button', { name: 'Ficar' }).click();
  await pergunta(page).waitFor({ state: 'detached' });
  await passarUmMinuto(page);
  await botao(page, 'Salvar').click(); // in vain
  await expect(toast(page, 'Entre de novo')).toBeVisible();
  await expect(campo(page, 'Placa')).toHaveValue('NOV4A11');

  await botao(page, 'Fechar').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await botao(page, 'Entrar').click();
  await expect(page.locator('app-login')).toBeVisible();
});

test.describe('a code to pay with stays until the person has left it, although', () => {
  const casos = {
    'another tab signs out': async (page: Page) => {
      const outra = await page.context().newPage();
      await outra.goto('/');
      await comecou(outra);
      await sair(outra);
      await outra.close();
    },
    'the service ends the session': (page: Page, servico: ServicoLocal) => expirar(page, servico),
  };
  for (const [caso, acabar] of Object.entries(casos)) {
    test(caso, async ({ page, servico, entrar, abrir }) => {
      await page.clock.install();
      await entrar();
      await abrir('/Home.EventosParaInscricao');
      await page
        .locator('article', { hasText: 'Encontro de casais' })
        .getByRole('button', { name: 'Inscrever' })
        .click();
      await botao(page, 'Confirmar').click();
      await page.getByRole('radio', { name: 'Pix' }).click();
      const soltar = await segurar(page, /RealizarIncricaoEvento/);
      if (caso === 'another tab signs out') {
        await botao(page, 'Confirmar').click();
        await acabar(page, servico);
      } else {
        await acabar(page, servico);
        await botao(page, 'Confirmar').click();
      }
      await soltar();
      await expect(botao(page, 'Copiar código')).toBeVisible();
      await page.clock.fastForward(1500); // longer than the application waits between two looks at the page
      await expect(botao(page, 'Copiar código')).toBeVisible();

      await botao(page, 'Finalizar').click();
      await responder(page, 'Sair');
      await expect(botao(page, 'Entrar').first()).toBeVisible(); // on the sign-in, or on a page that visitors see
    });
  }
});

test.describe('with animations, on an iPhone', () => {
  test.use({ userAgent: devices['iPhone 14'].userAgent, contextOptions: { reducedMotion: 'no-preference' } });

  test('whoever leaves typed text after another tab has signed out reads that it was not saved', async ({
    page,
    entrar,
    abrir,
  }) => {
    await entrar();
    await abrir('/home');
    await abrirPerfil(page, 'Meus Dados');
    await expect(campo(page, 'Apelido')).toHaveValue('Nina');
    await campo(page, 'Apelido').fill('Má');
    const outra = await page.context().newPage();
    await outra.goto('/assets/orvalia.png');
    await outra.evaluate(() => localStorage.removeItem('KeyCodigo'));
    await outra.close(); // behind it, this page would hardly move
    await expect(page.locator('app-tabs .ion-page-hidden')).toHaveCount(1); // the page has come
    await page.evaluate(() => history.back());
    await fecharMensagem(page, 'não foi salvo');
    await expect(botao(page, 'Entrar').first()).toBeVisible();
  });
});

test('a write that begins after another tab has signed out is waited for', async ({ page, entrar, abrir }) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  const veiculo = page.getByText('Fox 1.6');
  await botao(page, 'Excluir o veículo').first().click(); // the page stays for its question
  const outra = await page.context().newPage();
  await outra.goto('/');
  await comecou(outra);
  await sair(outra);
  await outra.close();
  const soltar = await segurar(page, /ExcluirVeiculo/);
  await responder(page, 'Sim');
  await page.waitForTimeout(2500); // longer than the application waits between two looks at the page
  await expect(veiculo).toBeVisible();
  await soltar();
  await expect(veiculo).toHaveCount(0);
});

test('a page that the browser brings back as it was does not stay with the data of who has signed out', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.PessoaVeiculo');
  await expect(page.getByText('Fox 1.6')).toBeVisible();
  await page.evaluate(() => {
    ['KeyToken', 'KeyUsuario', 'KeyBanco', 'KeyCodigo'].forEach((chave) => localStorage.removeItem(chave));
    window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await expect(page.getByText('Fox 1.6')).toHaveCount(0);
});

test('a minute after the browser’s data was cleared the menus are those of a visitor', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/home');
  const doLider = page.getByRole('link', { name: 'Visitas' });
  await botao(page, 'Abrir o menu').click();
  await expect(doLider).toBeVisible();
  await page.evaluate(() => localStorage.clear());
  await passarUmMinuto(page);
  const noticias = page.getByRole('link', { name: 'Notícias' });
  await noticias.click();
  await botao(page, 'Abrir o menu').click();
  await expect(noticias).toBeVisible();
  await expect(doLider).toBeHidden();
});

test('nothing opens on the way from the live broadcast to the sign-in', async ({ page, servico, entrar, abrir }) => {
  servico.dados.feed.aoVivo.push(1);
  await entrar();
  await abrir('/home');
  await botao(page, 'Estamos Ao Vivo').click();
  await expect(page).toHaveURL('/homeaovivo');
  await sair(page);
  expect(servico.pedidosDe('ObterMediaDestaques')).toHaveLength(1); // the home screen that was left is not built anew
});

test('after signing out nothing of the person is left in the browser’s history', async ({ page, entrar, abrir }) => {
  await entrar();
  await abrir('/home');
  await abrirPerfil(page, 'Veículos');
  await abrirPerfil(page, 'Ficha Médica');
  await page.goBack(); // so that there is a page ahead as well
  await expect(page).toHaveURL('/r/Home.PessoaVeiculo');
  await sair(page);
  await expect.poll(() => historico(page)).toEqual(['/login', '/login']);
  await page.goForward();
  await expect(page.locator('app-login')).toBeVisible();
  await page.goBack();

  await entrarDeNovo(page, MEMBRO);
  expect(await page.evaluate(() => navigation.currentEntry?.index), 'nothing lies below the start page').toBe(0);
});

test('a message to everyone that the end of the session has stopped is there for its author, and for nobody else', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  const escrever = async () => {
    await botao(page, 'Meu perfil').click();
    await page.locator('ion-modal').getByText('Mural de Recados').click();
    await botao(page, 'Escrever uma publicação').click();
  };
  await entrar();
  await abrir('/home');
  await escrever();
  await campo(page, 'Título').fill('Violão');
  await campo(page, 'Mensagem').fill('Alguém empresta?');
  await expirar(page, servico, 'SalvarPublicacao');
  await botao(page, 'Publicar').click();
  await expect(page.locator('app-login')).toBeVisible();
  servico.restaurar();

  await entrarDeNovo(page, LIDER);
  await escrever();
  await expect(campo(page, 'Mensagem')).toHaveValue('');
  await botao(page, 'Fechar').click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await sair(page);
  await entrarDeNovo(page, MEMBRO);
  await escrever();
  await expect(campo(page, 'Mensagem')).toHaveValue('Alguém empresta?');
});

test('that a child was not checked out stays to be read when the session has ended', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await page.clock.install();
  await entrar(LIDER);
  await abrir('/kidssala');
  await botao(page, 'Jardim').click();
  await escolherAcao(page, 'Ver crianças');
  await botao(page, 'Ações para Benjamim').click();
  await escolherAcao(page, 'Fazer Check-out');
  await botao(page, 'Adriana').click();
  const recusada = page.waitForRequest(/BuscarConfiguracaoPortal/); // any request after the minute may bring it
  await expirar(page, servico, 'CheckoutSala');
  await responder(page, 'Sim');
  await (await recusada).response(); // there is none if the check-out is refused before
  await expect(page.locator('ion-alert', { hasText: 'Entre de novo' })).toBeVisible();
  await page.clock.fastForward(3000);
  expect(await page.evaluate(() => localStorage.getItem('KeyToken')), 'the session goes on').toBeTruthy();
  await fecharMensagem(page, 'Entre de novo');
  await page.clock.fastForward(1000);
  await expect(page.locator('app-login')).toBeVisible();
});

test.describe('when another tab signs out and in, what is typed here stays', () => {
  const entrarNaOutra = (page: Page, { codigo, email }: typeof MEMBRO) =>
    page.evaluate(
      (chaves) => {
        localStorage.removeItem('KeyCodigo');
        Object.entries(chaves).forEach(([chave, valor]) => localStorage.setItem(chave, valor));
      },
      { KeyToken: `sessao-${codigo}`, KeyUsuario: email, KeyBanco: 'veredaviva', KeyCodigo: `${codigo}` },
    );
  for (const ficou of [false, true]) {
    test(ficou ? 'after "Ficar" too' : 'for the same person only', async ({ page, servico, entrar, abrir }) => {
      await page.clock.install();
      await entrar();
      await abrir('/Home.PessoaVeiculo');
      await botao(page, 'Incluir Veículo').click();
      await campo(page, 'Placa').fill('NOV4A11');
      const outra = await page.context().newPage();
      await outra.goto('/assets/configs/config.json');
      if (ficou) {
        await expirar(page, servico, 'SalvarVeiculo');
        await botao(page, 'Salvar').click();
        await page.clock.runFor(600);
        await pergunta(page).getByRole('button', { name: 'Ficar' }).click();
        await pergunta(page).waitFor({ state: 'detached' });
        servico.restaurar();
      }
      await entrarNaOutra(outra, MEMBRO);
      await page.clock.runFor(3000);
      await expect(campo(page, 'Placa')).toHaveValue('NOV4A11');

      await entrarNaOutra(outra, LIDER);
      await expect(async () => {
        await page.clock.runFor(1000).catch(() => undefined);
        expect(servico.pedidosDe('BuscarUsuario').at(-1)?.cabecalhos.authorization).toBe('Bearer sessao-102');
      }).toPass();
      await expect(campo(page, 'Placa')).toHaveCount(0);
    });
  }
});

test.describe('what is called not saved when the session ends:', () => {
  const terminou = (page: Page) => toast(page, 'A sua sessão terminou. Entre de novo');

  for (const nota of ['', '7']) {
    test(nota ? 'a typed grade' : 'not a chosen subject', async ({ page, servico, entrar, abrir }) => {
      await entrar(LIDER);
      await abrir('/Home.EnsinoTurmasQueParticipo');
      await botao(page, 'Ações de Fundamentos').click();
      await escolherAcao(page, 'Registro de Notas');
      await escolher(page, 'Disciplina', 'Panorama do Antigo Testamento');
      await expect(campo(page, `Nota 1 de ${MEMBRO.nome}`)).toBeEditable();
      if (nota) {
        await campo(page, `Nota 1 de ${MEMBRO.nome}`).fill(nota);
      }
      await expirar(page, servico, 'SalvarEnsinoNota');
      await botao(page, 'Salvar Notas').click();
      await expect(nota ? pergunta(page) : terminou(page)).toBeVisible();
    });
  }

  test('not a saved interview', async ({ page, servico, entrar, abrir }) => {
    await entrar(LIDER);
    await abrir('/Home.PessoaEntrevista/140/Larissa');
    await escolher(page, 'Selecione o Questionário', 'Entrevista de membresia');
    await campo(page, 'Há quantos anos frequenta a nossa igreja?').fill('4');
    await botao(page, 'Salvar Respostas').click();
    await expect(page.getByText('Entrevista Salva com Sucesso...')).toBeVisible();
    await expirar(page, servico, 'SalvarEntrevista');
    await botao(page, 'Salvar Respostas').click();
    await expect(terminou(page)).toBeVisible();
  });
});

test('an answer that gets lost while somebody signs out is told before the sign-in comes', async ({
  page,
  telefone,
  entrar,
  abrir,
}) => {
  const avisos = Promise.withResolvers<void>();
  telefone.responder('OneSignalCapacitor.removeTags', avisos.promise);
  await entrar();
  await abrir('/Home.PessoaDados');
  await campo(page, 'Apelido').fill('Má');
  const solto = Promise.withResolvers<void>();
  await page.route(/SalvarDadosPessoais/, (rota) => solto.promise.then(() => rota.abort()));
  await botao(page, 'Salvar alterações').click();
  await botao(page, 'Meu perfil').click();
  await botao(page, 'sair').click();
  await expect(page.locator('ion-alert')).not.toContainText('se perde'); // it is being sent
  await responder(page, 'Sim');
  await page.getByText('Salvando...').waitFor();
  solto.resolve();
  await page.getByText('Não sabemos se deu certo.').waitFor();
  avisos.resolve();
  await page.waitForTimeout(500); // the sign-in would close it by then
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  await expect(page.locator('app-login')).toBeVisible();
});
