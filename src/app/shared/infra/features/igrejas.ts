/*
 * Declares the church screens and completes their paths on load. Entries with a Home. path skip
 * the prefix, while agenda becomes igrejasagenda and cultoSelecionado becomes
 * igrejascultoSelecionado.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'igrejas';

/**
 * The capital letter in cultoSelecionado is part of the route and of the address, so the spelling
 * must stay exactly as it is.
 */
export const features_igrejas = {
  reservaVagas: item({
    title: 'Reserva de vagas',
    path: 'Home.ConfirmacaoPresencaCulto',
    icon: 'las la-check-square',
    claimsOr: 'podeConfirmacaoPresencaCulto',
    translatedFromConfiguracaoPortalKey: 'descConfirmacaoPresencaCulto',
    skipModulePrefix: true,
  }),
  agenda: item({
    title: 'Agenda Igreja',
    path: 'agenda',
    icon: 'las la-calendar-check',
    claimsOr: 'podeAgendaIgreja',
    translatedFromConfiguracaoPortalKey: 'descAgendaEventos',
  }),
  institucional: item({
    title: 'Nossa Igreja',
    path: 'Home.Institucional',
    icon: 'las la-building',
    translatedFromConfiguracaoPortalKey: 'descInstitucional',
    skipModulePrefix: true,
  }),
  cultoSelecionado: item({ title: 'Culto Selecionado', path: 'cultoSelecionado', icon: 'las la-bible' }),
};

preProccess(prefix, features_igrejas);
