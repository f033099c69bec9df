/*
 * Declares two home catalogues, one for the church's own content and one whose entries open
 * submenus with a church and a convention choice. Both are prepared on load with the same prefix,
 * but in the second the prefix changes nothing, since its top entries have no path.
 */
import { URL_CONTRIBUICAO_ONLINE } from './contribuicao-online';
import { item, preProccess } from './feature-item';

export const prefix = 'home';

/**
 * The record is itself a menu entry, used in the bottom bar, so it carries its own title, path and
 * address beside the nested ones. homeUsuario skips the prefix because its path already starts
 * with home.
 */
export const features_home = {
  title: 'Destaques',
  icon: 'las la-star',
  path: 'home',
  url: '/home',
  homeUsuario: item({
    title: 'HomeUsuario',
    path: 'homeusuario',
    icon: 'las la-star',
    logado: true,
    skipModulePrefix: true,
  }),
  contribuicao: item({
    title: 'Efetuar Contribuição',
    url: URL_CONTRIBUICAO_ONLINE,
    icon: 'las la-hand-holding-heart',
    claimsOr: 'podeContribuicaoOnLine',
    translatedFromConfiguracaoPortalKey: 'descContribuicoes',
  }),
  aovivo: item({ title: 'Ao Vivo', path: 'aovivo', icon: 'las la-broadcast-tower', claimsOr: 'podeAudioVideo' }),
  lista: item({ title: 'Lista', path: 'lista', icon: 'list' }),
  videos: item({
    title: 'Vídeos',
    path: 'videos',
    icon: 'las la-play-circle',
    claimsOr: 'podeAudioVideo',
    translatedFromConfiguracaoPortalKey: 'descConteudoVideo',
  }),
  audio: item({
    title: 'Áudios | Podcasts',
    path: 'audio',
    icon: 'las la-fast-forward',
    claimsOr: 'podeConteudoAudio',
    translatedFromConfiguracaoPortalKey: 'descConteudoAudio',
  }),
  detalhe: item({ title: 'Detalhe', path: 'detalhe/:id', icon: 'clipboard' }),
  destaques: item({ title: 'Destaques', path: 'destaques', icon: 'star' }),
  noticias: item({
    title: 'Notícias',
    path: 'noticias',
    translatedFromConfiguracaoPortalKey: 'descBoletimEletronico',
    icon: 'newspaper',
    noticia: item({ title: 'Notícia', path: 'noticia/:id', icon: 'newspaper' }),
  }),
};

// Handles only the object values, so the record's own path stays home. The entry contribuicao has
// no path and keeps its placeholder address.
preProccess(prefix, features_home);

/**
 * The address is written out, so preProccess leaves it alone: homenoticias gives /homenoticias,
 * the same address as the entry in features_home.
 */
const daIgreja = (path: string) => ({ title: 'Igreja Local', path, url: `/${path}` });
const daConvencao = (path: string) => ({ title: 'Conv. Regional', path, url: `/${path}` });
/**
 * Without "as const" the value would widen to string and no longer fit the type of
 * routerDirection.
 */
const raiz = { routerDirection: 'root' } as const;

/** The home entries of a regional convention's build: each leads to the church's or to the convention's content. */
export const features_convencao = {
  destaque: item({
    title: 'Destaques',
    icon: 'las la-star',
    submenu: [
      { ...daIgreja('home'), ...raiz },
      { ...daConvencao('homeconvencao'), ...raiz },
    ],
  }),
  noticias: item({
    title: 'Notícias',
    icon: 'las la-newspaper',
    claimsOr: 'podeBoletimEletronico',
    translatedFromConfiguracaoPortalKey: 'descBoletimEletronico',
    submenu: [
      { ...daIgreja('homenoticias'), ...raiz },
      { ...daConvencao('homenoticiasconvencao'), ...raiz },
    ],
  }),
  videos: item({
    title: 'Vídeos',
    icon: 'las la-play-circle',
    claimsOr: 'podeAudioVideo',
    translatedFromConfiguracaoPortalKey: 'descConteudoVideo',
    submenu: [daIgreja('homevideos'), daConvencao('homevideosconvencao')],
  }),
  audios: item({
    title: 'Áudios | Podcasts',
    icon: 'las la-fast-forward',
    claimsOr: 'podeConteudoAudio',
    translatedFromConfiguracaoPortalKey: 'descConteudoAudio',
    submenu: [daIgreja('homeaudio'), daConvencao('homeaudioconvencao')],
  }),
};

preProccess(prefix, features_convencao);
