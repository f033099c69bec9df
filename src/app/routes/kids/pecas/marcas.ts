import { KidsCrianca } from '../entidades/kids-crianca';

export interface Marca {
  icone: string;
  texto: string;
  /** Shown in red and bold. */
  alerta?: boolean;
}

/** What a child's card tells at a glance, in this order. */
export const MARCAS: (Marca & { campo: keyof KidsCrianca })[] = [
  { campo: 'remedio', icone: 'las la-apple-alt', texto: 'Restrições' },
  { campo: 'ehVisitante', icone: 'las la-seedling', texto: 'Visitante' },
  { campo: 'ehDeficiente', icone: 'las la-wheelchair', texto: 'Pessoa com deficiência' },
  { campo: 'ehAniversariante', icone: 'las la-birthday-cake', texto: 'Aniversariante' },
  { campo: 'ehAlergico', icone: 'las la-allergies', texto: 'Alergias e Problemas Crônicos' },
];

export const SEM_RESERVA: Marca = {
  icone: 'las la-calendar-times',
  texto: 'Não tem reserva, reserva é obrigatória',
  alerta: true,
};

export const NA_SALA: Marca = { icone: 'las la-user-check', texto: 'Está na sala' };
export const FOI_EMBORA: Marca = { icone: 'las la-user-alt-slash', texto: 'Já foi embora' };
