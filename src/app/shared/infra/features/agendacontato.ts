import { item, preProccess } from './feature-item';

export const prefix = 'agendacontato';

export const features_agendacontato = {
  membros: item({
    title: 'Membros',
    path: 'membros',
    claimsOr: 'podeContatoDosMembros',
    translatedFromConfiguracaoPortalKey: 'descContatoMembros',
  }),
  profissionais: item({
    title: 'Profissionais',
    path: 'profissionais',
    claimsOr: 'podeProfissionaisDaIgreja',
    translatedFromConfiguracaoPortalKey: 'descProfissionaisIgreja',
  }),
};

preProccess(prefix, features_agendacontato);
