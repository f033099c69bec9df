/*
 * Declares the single entry of this area, for signed-in people, with the unprefixed path
 * Home.Discipulado and the address /Home.Discipulado.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'discipulado';

export const features_discipulado = {
  meus: item({
    title: 'Discipulados',
    path: 'Home.Discipulado',
    icon: 'las la-share-alt',
    logado: true,
    claimsOr: 'podeDiscipulado',
    translatedFromConfiguracaoPortalKey: 'descDiscipulado',
    skipModulePrefix: true,
  }),
};

preProccess(prefix, features_discipulado);
