/*
 * Declares the children's area screens, from reservation to manual check-in and check-out. The
 * menus take only participante, which is why it alone has an icon, a portal flag and a portal
 * text.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'kids';

/**
 * Keys and paths differ in letter case: listaKidsCheckOut has the path listakidscheckout. The keys
 * serve the code, while the paths form the addresses, so neither can be derived from the other.
 */
export const features_kids = {
  participante: item({
    title: 'Kids',
    path: 'Home.EventosKidsParticipante',
    icon: 'lar la-laugh-wink',
    claimsOr: 'podeKids',
    translatedFromConfiguracaoPortalKey: 'descKids',
    skipModulePrefix: true,
  }),
  material: item({ title: 'Material', path: 'Home.EventosKidsMaterial', skipModulePrefix: true }),
  autorizados: item({ title: 'Autorizados', path: 'Home.EventosKidsAutorizado', skipModulePrefix: true }),
  impressao: item({ title: 'Impressão', path: 'impressao' }),
  reserva: item({ title: 'Reserva', path: 'reserva' }),
  dataReservaSelecionada: item({ title: 'Data selecionada', path: 'dataselecionada' }),
  reservaEfetuada: item({ title: 'Reserva Efetuada', path: 'reservaefetuada' }),
  ocorrencia: item({ title: 'Ocorrência', path: 'ocorrencia' }),
  cadastro: item({ title: 'Ver cadastro', path: 'vercadastro' }),
  sala: item({ title: 'Salas', path: 'sala' }),
  listaKids: item({ title: 'Lista Kids', path: 'listakids' }),
  fichaMedica: item({ title: 'Ficha médica', path: 'fichamedica' }),
  listaKidsCheckOut: item({ title: 'Check-out', path: 'listakidscheckout' }),
  voluntarioCheckinManual: item({ title: 'Check-in Manual', path: 'checkinmanual' }),
  voluntarioListaCheckinManual: item({ title: 'Lista Check-in Manual', path: 'listacheckinmanual' }),
  voluntarioCheckoutManual: item({ title: 'Check-out Manual', path: 'checkoutmanual' }),
  voluntarioListaCheckoutManual: item({ title: 'Lista Check-out Manual', path: 'listacheckoutmanual' }),
};

// Turns sala into kidssala with the address /kidssala; the three Home. entries keep their paths. A
// second call would put the prefix in front again and give kidskidssala.
preProccess(prefix, features_kids);
