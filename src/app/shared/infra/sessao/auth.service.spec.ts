import { TestBed } from '@angular/core/testing';
import { AppContextService } from './app-context.service';
import { AuthService } from './auth.service';
import { URL_CONTRIBUICAO_ONLINE } from '@app/shared/infra/features/contribuicao-online';
import { FeatureItem, MenuGroup } from '@app/shared/infra/features/feature-item';
import { features_home } from '@app/shared/infra/features/home';
import { leftMenu1, leftMenu2, leftMenu3, menuUsuario } from '@app/shared/infra/features/menus';

const SEM_PAGINA = 'https://';
const PAGINA = 'https://contribuir.example/p/1';

function criar(contexto: Partial<AppContextService>): AuthService {
  TestBed.configureTestingModule({ providers: [{ provide: AppContextService, useValue: contexto }] });
  return TestBed.inject(AuthService);
}

describe('who may see an entry', () => {
  const flags = { podeA: true, podeB: false };
  const casos: { item: FeatureItem; membro: boolean; visitante: boolean }[] = [
    { item: {}, membro: true, visitante: true },
    { item: { logado: true }, membro: true, visitante: false },
    { item: { logado: false }, membro: false, visitante: true },
    { item: { claimsOr: 'podeA' }, membro: true, visitante: true },
    { item: { claimsOr: 'podeB' }, membro: false, visitante: false },
    { item: { claimsOr: ['podeA', 'podeB'] }, membro: false, visitante: false },
    { item: { claimsOr: ['podeA', '!podeB', '!podeC'] }, membro: true, visitante: true },
    { item: { claimsOr: ['podeC'] }, membro: false, visitante: false },
    { item: { claimsOr: [] }, membro: true, visitante: true },
  ];
  for (const { item, membro, visitante } of casos) {
    test(JSON.stringify(item), () => {
      expect(criar({ estaLogado: true, configuracoesPortal: flags }).podeMenu(item)).toBe(membro);
      TestBed.resetTestingModule();
      expect(criar({ estaLogado: false, configuracoesPortal: flags }).podeMenu(item)).toBe(visitante);
    });
  }

  test('without a portal configuration, or with a refusal in its place, only entries without flags stay', () => {
    for (const configuracoesPortal of [undefined, 'Sessão expirada.' as never]) {
      const auth = criar({ estaLogado: true, configuracoesPortal });
      expect([{}, { claimsOr: 'podeA' }].map((item) => auth.podeMenu(item))).toEqual([true, false]);
      TestBed.resetTestingModule();
    }
  });
});

const SO_PARA_LIDERES = {
  podeAgenda: '/Home.Agenda',
  podeEstatistica: '/Home.EstatisticaIgreja',
  podePresencaCulto: '/gestaopresencaCelebracao',
  podeVisita: '/Home.Visita',
  podeVisitanteCulto: '/visitantesTotalizacao',
};

test('what is for leaders only stands in the menus with its own flag, and with no other', () => {
  const enderecos = (itens: FeatureItem[]): unknown[] =>
    itens.flatMap(({ submenu, url }) => (submenu ? enderecos(submenu) : url));
  const menuItens = [leftMenu1, leftMenu2, leftMenu3].flatMap((menu) => menu.menuItens).concat(menuUsuario);
  const abertos = (configuracoesPortal: Record<string, boolean>) => {
    TestBed.resetTestingModule();
    const auth = criar({ estaLogado: true, configuracoesPortal });
    return enderecos(auth.filtrarOpcoesPorPermissaoUsuario({ menuItens }).menuItens);
  };
  for (const [flag, endereco] of Object.entries(SO_PARA_LIDERES)) {
    const todasAsOutras = new Proxy({}, { get: (_, outra) => outra !== flag });
    expect(abertos({ [flag]: true }), flag).toContain(endereco);
    expect(abertos(todasAsOutras), flag).not.toContain(endereco);
  }
});

test('a heading goes with its last entry', () => {
  const grupo: MenuGroup = {
    header: 'Grupo',
    menuItens: [
      {
        title: 'fica',
        submenu: [
          { title: 'a', claimsOr: 'podeA' },
          { title: 'b', claimsOr: 'podeB' },
        ],
      },
      { title: 'vazio', submenu: [{ title: 'b', claimsOr: 'podeB' }] },
      { title: 'desligado', claimsOr: 'podeB', submenu: [{ title: 'a' }] },
    ],
  };
  const antes = structuredClone(grupo);
  const auth = criar({ estaLogado: true, configuracoesPortal: { podeA: true } });
  expect(auth.filtrarOpcoesPorPermissaoUsuario(grupo)).toEqual({
    header: 'Grupo',
    menuItens: [{ title: 'fica', submenu: [{ title: 'a', claimsOr: 'podeA' }] }],
  });
  expect(grupo).toEqual(antes);
});

test('for a visitor, the bottom bar’s entries for members lead to the sign-in screen', () => {
  const menuItens = [{ url: '/cartao', logado: true, claimsOr: 'podeB' }, { submenu: [{ url: '/x', logado: true }] }];
  const auth = criar({ estaLogado: false });
  expect(auth.filtrarOpcoesModuloAnonimo({ menuItens }).menuItens.map(({ url }) => url)).toEqual(['/login']);
});

describe('the giving entry', () => {
  const casos = [
    { url: PAGINA, estaLogado: true, menu: PAGINA, barra: PAGINA },
    { url: SEM_PAGINA, estaLogado: true, menu: '/Home.Pagamentos', barra: SEM_PAGINA },
    { url: SEM_PAGINA, estaLogado: false, menu: '/login', barra: SEM_PAGINA },
    { url: undefined, estaLogado: true, menu: '/Home.Pagamentos', barra: '/Home.Pagamentos' },
  ];
  for (const { url, estaLogado, menu, barra } of casos) {
    test(`${url}, ${estaLogado ? 'signed in' : 'signed out'}`, () => {
      const contexto = {
        estaLogado,
        urlContribuicaoOnline: url,
        configuracoesPortal: { podeContribuicaoOnLine: true },
      };
      const auth = criar(contexto);
      const grupo = { menuItens: [features_home.contribuicao] };
      expect(auth.filtrarOpcoesPorPermissaoUsuario(grupo).menuItens[0].url).toBe(menu);
      expect(auth.filtrarOpcoesModuloAnonimo(grupo).menuItens[0].url).toBe(barra);
      expect(features_home.contribuicao.url).toBe(URL_CONTRIBUICAO_ONLINE);
    });
  }
});
