import { features_agendacontato } from './agendacontato';
import { features_areaspastorais } from './areaspastorais';
import { features_assembleia } from './assembleia';
import { features_biblioteca } from './biblioteca';
import { features_comunicacoes } from './comunicacoes';
import { URL_CONTRIBUICAO_ONLINE } from './contribuicao-online';
import { features_discipulado } from './discipulado';
import { features_ensino } from './ensino';
import { features_eventos } from './eventos';
import { FeatureItem, MenuGroup } from './feature-item';
import { features_financeiro } from './financeiro';
import { features_fornecedor } from './fornecedor';
import { features_gestao } from './gestao';
import { features_convencao, features_home } from './home';
import { features_igrejas } from './igrejas';
import { features_kids } from './kids';
import { features_membresia } from './membresia';
import { features_ministerio } from './ministerio';
import { features_pequenosgrupos } from './pequenosgrupos';
import { features_visita } from './visita';

// Every menu of the application. AuthService leaves out what a person may not see.

/** First group of the side menu. */
export const leftMenu1: MenuGroup = {
  menuItens: [
    { title: 'Destaques', icon: 'las la-star', url: '/home', routerDirection: 'root' },
    features_igrejas.institucional,
    {
      title: 'Efetuar Contribuição',
      icon: 'las la-hand-holding-heart',
      url: URL_CONTRIBUICAO_ONLINE,
      claimsOr: 'podeContribuicaoOnLine',
      translatedFromConfiguracaoPortalKey: 'descContribuicoes',
    },
    features_igrejas.agenda,
    {
      title: 'Notícias',
      icon: 'las la-newspaper',
      url: '/homenoticias',
      claimsOr: 'podeBoletimEletronico',
      translatedFromConfiguracaoPortalKey: 'descBoletimEletronico',
    },
    features_home.aovivo,
    features_home.videos,
    features_home.audio,
    features_biblioteca.biblia,
    features_biblioteca.hinario,
  ],
};

/** First group of the side menu for the signed-in members of a regional convention. */
export const leftMenuConvencao1: MenuGroup = {
  menuItens: [
    features_convencao.destaque,
    features_igrejas.institucional,
    features_home.contribuicao,
    features_igrejas.agenda,
    features_convencao.noticias,
    features_home.aovivo,
    features_convencao.videos,
    features_convencao.audios,
    features_biblioteca.biblia,
    features_biblioteca.hinario,
  ],
};

/** Second group of the side menu. */
export const leftMenu2: MenuGroup = {
  header: 'Informações',
  menuItens: [
    features_membresia.aniversariantes,
    features_fornecedor.listaFornecedores,
    {
      title: 'Agenda Contatos',
      icon: 'las la-phone',
      submenu: [features_agendacontato.membros, features_agendacontato.profissionais],
    },
  ],
};

/** Third group of the side menu, with most of the areas. */
export const leftMenu3: MenuGroup = {
  header: 'Serviços',
  menuItens: [
    features_membresia.devocionais,
    features_igrejas.reservaVagas,
    features_areaspastorais.pedidos,
    {
      title: 'Pequenos Grupos',
      prefix: 'Procurar',
      icon: 'las la-user-friends',
      claimsOr: 'podeCelulas',
      translatedFromConfiguracaoPortalKey: 'descPequenosGrupos',
      submenu: [features_pequenosgrupos.procurar, { title: 'Por Geolocalização', url: '/Home.PequenosGruposMapa' }],
    },
    features_ministerio.procurar,
    features_eventos.inscricoes,
    features_ensino.inscricoes,
    features_kids.participante,
    features_biblioteca.bibliotecaReserva,
    features_visita.visita,
    features_membresia.visitantesTotal,
    features_gestao.presencaCelebracao,
    features_gestao.agenda,
    features_gestao.estatistica,
  ],
};

/** The phone build's bottom bar. */
export const bottomMenu: MenuGroup = {
  menuItens: [
    features_home,
    features_igrejas.institucional,
    {
      title: 'Efetuar Contribuição',
      icon: 'las la-hand-holding-heart',
      url: URL_CONTRIBUICAO_ONLINE,
      translatedFromConfiguracaoPortalKey: 'descContribuicoes',
    },
    features_membresia.carteirinhaVirtual,
  ],
};

/** The grid of the user menu. */
export const menuUsuario: FeatureItem[] = [
  features_comunicacoes.muralRecados,
  features_financeiro.contribuicoes,
  features_financeiro.campanha,
  features_pequenosgrupos.lista,
  features_ministerio.participacoes,
  features_eventos.participo,
  features_ensino.participacoes,
  features_discipulado.meus,
  features_membresia.aniversariantes,
  features_igrejas.reservaVagas,
  features_areaspastorais.pedidos,
  features_membresia.devocionais,
  features_biblioteca.biblia,
  features_assembleia.lista,
];
