/*
 * Declares the message board entry, whose path stays Home.Publicacao because it skips the area
 * prefix, giving the address /Home.Publicacao.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'comunicacoes';

export const features_comunicacoes = {
  muralRecados: item({
    title: 'Mural de Recados',
    path: 'Home.Publicacao',
    icon: 'las la-bullhorn',
    claimsOr: 'podeMuralDeRecados',
    translatedFromConfiguracaoPortalKey: 'descMuralRecados',
    skipModulePrefix: true,
  }),
};

preProccess(prefix, features_comunicacoes);
