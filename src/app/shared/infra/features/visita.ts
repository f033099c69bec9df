import { item, preProccess } from './feature-item';

export const prefix = 'visita';

export const features_visita = {
  visita: item({
    title: 'Visitas',
    path: 'Home.Visita',
    icon: 'las la-home',
    claimsOr: 'podeVisita',
    translatedFromConfiguracaoPortalKey: 'descVisitas',
    skipModulePrefix: true,
  }),
  registro: item({ title: 'Registro', path: 'Home.VisitaRegistro', icon: 'las la-home', skipModulePrefix: true }),
};

preProccess(prefix, features_visita);
