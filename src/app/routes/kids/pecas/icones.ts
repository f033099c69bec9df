import { KidsCrianca } from '../entidades/kids-crianca';

export interface Icone {
  classe: string;
  texto: string;
  /** Shown in red and bold. */
  alerta?: boolean;
}

/** What a child's card tells at a glance, in this order. */
export const ICONES: (Icone & { campo: keyof KidsCrianca })[] = [
  { campo: 'remedio', classe: 'las la-apple-alt', texto: 'Restrições' },
  { campo: 'ehVisitante', classe: 'las la-seedling', texto: 'Visitante' },
  { campo: 'ehDeficiente', classe: 'las la-wheelchair', texto: 'Pessoa com deficiência' },
  { campo: 'ehAniversariante', classe: 'las la-birthday-cake', texto: 'Aniversariante' },
  { campo: 'ehAlergico', classe: 'las la-allergies', texto: 'Alergias e Problemas Crônicos' },
];

export const SEM_RESERVA: Icone = {
  classe: 'las la-calendar-times',
  texto: 'Não tem reserva, reserva é obrigatória',
  alerta: true,
};

export const NA_SALA: Icone = { classe: 'las la-user-check', texto: 'Está na sala' };
export const FOI_EMBORA: Icone = { classe: 'las la-user-alt-slash', texto: 'Já foi embora' };
