import { abrirAba, type Page } from '../base.ts';
import type { Tela } from '../telas.ts';

const responsavel = [(page: Page) => page.getByRole('searchbox').fill('Adriana'), 'Adriana'];
const HUB = '/Home.EventosKidsParticipante';
const minhasReservas = (page: Page) => abrirAba(page, 'Minhas Reservas');
const naSala = ['Jardim', 'Ver crianças', 'Ações para'];

export const kids: Tela[] = [
  { nome: 'Kids', endereco: HUB },
  { nome: 'Kids, legenda', endereco: HUB, passos: ['Legenda dos ícones'] },
  { nome: 'Kids, ações', endereco: HUB, passos: ['Ações'] },
  { nome: 'Kids, voluntário', endereco: HUB, quem: 'lider', passos: ['Voluntário'] },
  { nome: 'Autorizados', endereco: '/Home.EventosKidsAutorizado' },
  { nome: 'Kids, cadastro', endereco: '/kidsvercadastro' },
  { nome: 'Kids, cadastro, ações', endereco: '/kidsvercadastro', passos: ['Ações de'] },
  { nome: 'Kids, carteirinha', endereco: '/kidsvercadastro', passos: ['Ações de', 'Ver QR Code'] },
  { nome: 'Kids, reserva', endereco: '/kidsreserva' },
  { nome: 'Kids, reserva de um dia', endereco: '/kidsreserva', passos: ['09:30'] },
  { nome: 'Kids, minhas reservas', endereco: '/kidsreserva', passos: [minhasReservas] },
  { nome: 'Kids, reserva efetuada', endereco: '/kidsreserva', passos: [minhasReservas, 'Sala:'] },
  { nome: 'Kids, ocorrências', endereco: '/kidsocorrencia' },
  { nome: 'Kids, material', endereco: '/Home.EventosKidsMaterial' },
  { nome: 'Kids, material, ações', endereco: '/Home.EventosKidsMaterial', passos: ['Jardim'] },
  { nome: 'Salas', endereco: '/kidssala', quem: 'lider' },
  { nome: 'Salas, ações', endereco: '/kidssala', quem: 'lider', passos: ['Jardim'] },
  { nome: 'Crianças da sala', endereco: '/kidssala', quem: 'lider', passos: ['Jardim', 'Ver crianças'] },
  { nome: 'Crianças da sala, ações', endereco: '/kidssala', quem: 'lider', passos: naSala },
  { nome: 'Crianças da sala, mensagem', endereco: '/kidssala', quem: 'lider', passos: [...naSala, 'Enviar mensagem'] },
  { nome: 'Ficha médica da criança', endereco: '/kidssala', quem: 'lider', passos: [...naSala, 'Ver ficha médica'] },
  { nome: 'Check-out', endereco: '/kidssala', quem: 'lider', passos: [...naSala, 'Fazer Check-out'] },
  { nome: 'Kids, check-in manual', endereco: '/kidscheckinmanual', quem: 'lider', passos: responsavel.slice(0, 1) },
  { nome: 'Kids, check-in de uma família', endereco: '/kidscheckinmanual', quem: 'lider', passos: responsavel },
  { nome: 'Kids, check-out manual', endereco: '/kidscheckoutmanual', quem: 'lider' },
  { nome: 'Kids, check-out de uma família', endereco: '/kidscheckoutmanual', quem: 'lider', passos: responsavel },
];
