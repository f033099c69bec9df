import { item, preProccess } from './feature-item';

export const prefix = 'biblioteca';

export const features_biblioteca = {
  bibliotecaReserva: item({
    title: 'Reserva de Livros',
    path: 'acervos',
    icon: 'las la-book',
    claimsOr: 'podeBibliotecaReserva',
    translatedFromConfiguracaoPortalKey: 'descBibliotecaReserva',
    reservar: item({ title: 'Reservar', path: 'reserva/:id', icon: 'newspaper' }),
  }),
  biblia: item({
    title: 'Bíblia',
    path: 'biblia',
    icon: 'las la-bible',
    claimsOr: 'podeBiblia',
    translatedFromConfiguracaoPortalKey: 'descBiblia',
  }),
  hinario: item({
    title: 'Hinário',
    path: 'hinario',
    icon: 'las la-music',
    claimsOr: 'podeHinario',
    translatedFromConfiguracaoPortalKey: 'descHinario',
    skipModulePrefix: true,
  }),
};

preProccess(prefix, features_biblioteca);
