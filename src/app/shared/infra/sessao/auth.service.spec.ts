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

// What each flag of the portal opens in the menus, and nothing else does. Many are on for leaders only.
const ABERTOS = `
  podeAgenda /Home.Agenda
  podeAgendaIgreja /igrejasagenda
  podeAniversariantes /Home.Aniversariantes
  podeAssembleia /assembleialista
  podeAudioVideo /homeaovivo /homevideos
  podeBiblia /bibliotecabiblia
  podeBibliotecaReserva /bibliotecaacervos
  podeBoletimEletronico /homenoticias
  podeCampanha /campanhas
  podeCelulas /Home.PequenosGrupos/procurar /Home.PequenosGruposMapa /Home.PequenosGrupos
  podeConfirmacaoPresencaCulto /Home.ConfirmacaoPresencaCulto
  podeContatoDosMembros /agendacontatomembros
  podeConteudoAudio /homeaudio
  podeContribuicao /Home.Pagamentos
  podeDevocionais /membresiadevocionais
  podeDiscipulado /Home.Discipulado
  podeEnsino /Home.EnsinoParaInscricao /Home.EnsinoTurmasQueParticipo
  podeEstatistica /Home.EstatisticaIgreja
  podeEventos /Home.EventosParaInscricao /Home.EventosQueParticipo
  podeHinario /hinario
  podeKids /Home.EventosKidsParticipante
  podeMinisterios /Home.MinisterioInscricao /Home.Ministerios
  podeMuralDeRecados /Home.Publicacao
  podeParceiros /fornecedorfornecedores
  podePedidosPastorais /areaspastoraispedidos
  podePresencaCulto /gestaopresencaCelebracao
  podeProfissionaisDaIgreja /agendacontatoprofissionais
  podeVisita /Home.Visita
  podeVisitanteCulto /visitantesTotalizacao
`;

test('each flag of the portal opens its own entries', () => {
  const enderecos = (itens: FeatureItem[]): string[] =>
    itens.flatMap(({ submenu, url }) => (submenu ? enderecos(submenu) : (url ?? [])));
  const menuItens = [leftMenu1, leftMenu2, leftMenu3].flatMap((menu) => menu.menuItens).concat(menuUsuario);
  const abertos = (flags: Record<string, boolean>) => {
    TestBed.resetTestingModule();
    const auth = criar({ estaLogado: true, configuracoesPortal: flags });
    return [...new Set(enderecos(auth.filtrarOpcoesPorPermissaoUsuario({ menuItens }).menuItens))];
  };
  expect(abertos({})).toEqual(['/home', '/Home.Institucional']);
  const linhas = ABERTOS.trim().split(/\n */);
  const atuais = linhas
    .map((linha) => linha.split(' ')[0])
    .map((flag) => [flag, ...abertos({ [flag]: true }).slice(2)].join(' '));
  expect(atuais).toEqual(linhas);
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
