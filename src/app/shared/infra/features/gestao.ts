/*
 * Declares the management screens and completes their paths on load.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'gestao';

export const features_gestao = {
  presencaCelebracao: item({
    title: 'Presença em Celebração',
    path: 'presencaCelebracao',
    icon: 'las la-check-double',
    claimsOr: 'podePresencaCulto',
  }),
  agenda: item({
    title: 'Minha Agenda',
    path: 'Home.Agenda',
    icon: 'las la-calendar-week',
    claimsOr: 'podeAgenda',
    skipModulePrefix: true,
  }),
  estatistica: item({
    title: 'Estatísticas',
    path: 'Home.EstatisticaIgreja',
    icon: 'las la-chart-bar',
    claimsOr: 'podeEstatistica',
    skipModulePrefix: true,
  }),
};

// Only presencaCelebracao takes the prefix and becomes gestaopresencaCelebracao; the two Home.
// paths stay as written and just gain a leading slash in their address.
preProccess(prefix, features_gestao);
