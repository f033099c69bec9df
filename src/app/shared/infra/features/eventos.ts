/*
 * Declares the event screens, two of them reached from menus and the rest prefixed with the area
 * name, so detalhes becomes eventosdetalhes.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'eventos';

/**
 * The first two entries share title, flag and portal text; only "Procurar" and "Meus" distinguish
 * them in a menu. The other four set neither logado nor claimsOr.
 */
export const features_eventos = {
  inscricoes: item({
    title: 'Eventos',
    path: 'Home.EventosParaInscricao',
    icon: 'la la-calendar-day',
    logado: true,
    claimsOr: 'podeEventos',
    translatedFromConfiguracaoPortalKey: 'descEventos',
    skipModulePrefix: true,
    prefix: 'Procurar',
  }),
  participo: item({
    title: 'Eventos',
    path: 'Home.EventosQueParticipo',
    icon: 'las la-calendar',
    logado: true,
    claimsOr: 'podeEventos',
    translatedFromConfiguracaoPortalKey: 'descEventos',
    skipModulePrefix: true,
    prefix: 'Meus',
  }),
  detalhes: item({ title: 'Detalhe Evento', path: 'detalhes' }),
  inscricao: item({ title: 'Inscrição Evento', path: 'inscricao' }),
  formulario: item({ title: 'Formuário', path: 'formulario' }),
  pagamento: item({ title: 'Pagamento Evento', path: 'pagamento' }),
};

preProccess(prefix, features_eventos);
