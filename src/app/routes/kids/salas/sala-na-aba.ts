import { lockClosedOutline, lockOpenOutline, happyOutline, easelOutline, qrCodeOutline } from 'ionicons/icons';
import { KidsSala } from '../entidades/kids-sala';
import { SituacaoSalaKids } from '../entidades/situacao-sala-kids';
import { TipoListaSala } from '../entidades/tipo-lista-sala';

const { Aberto, Fechado, NaoAbertoCheckin } = SituacaoSalaKids;
const { Passadas, Disponiveis } = TipoListaSala;

/** What a volunteer can do with a room, in which situation and on which tabs; `vazia`: only once nobody is in it. */
const ACOES = [
  { texto: 'Abrir Sala ', icone: lockOpenOutline, faz: 'abrir', situacao: NaoAbertoCheckin, abas: [Disponiveis] },
  { texto: 'Ler etiqueta Criança (checkin)', icone: qrCodeOutline, faz: 'ler', situacao: Aberto, abas: [Disponiveis] },
  { texto: 'Fechar Sala', icone: lockClosedOutline, faz: 'fechar', situacao: Aberto, abas: [Disponiveis], vazia: true },
  { texto: 'Ver crianças', icone: happyOutline, faz: 'ver', situacao: Aberto, abas: [Passadas, Disponiveis] },
  { texto: 'Ver sala', icone: easelOutline, faz: 'ver', situacao: Fechado, abas: [Passadas, Disponiveis] },
  { texto: 'Fechar sala', icone: lockClosedOutline, faz: 'fechar', situacao: Aberto, abas: [Passadas], vazia: true },
] as const satisfies { abas: number[]; [chave: string]: unknown }[];

const cancelada = ({ situacao, dataExcecao }: KidsSala) => situacao === NaoAbertoCheckin && !!dataExcecao;

/** A cancelled day only keeps a room from being opened: children in a room that is open still have to be collected. */
export const acoesDaSala = (sala: KidsSala, aba: number) =>
  cancelada(sala)
    ? []
    : ACOES.filter(
        (acao) =>
          acao.situacao === sala.situacao &&
          acao.abas.some((dela) => dela === aba) &&
          (!('vazia' in acao) || sala.quantidadeCheckin === sala.quantidadeCheckout),
      );

export function situacaoDaSala(sala: KidsSala, aba: number): { texto: string; icone: string } | undefined {
  if (sala.situacao === Aberto) {
    return { texto: 'Aberto', icone: 'las la-unlock' };
  }
  if (sala.situacao === Fechado) {
    return { texto: 'Encerrado', icone: 'las la-lock' };
  }
  if (cancelada(sala)) {
    return { texto: 'Data cancelada', icone: 'las la-calendar-times' };
  }
  return aba === Passadas ? { texto: 'Não foi aberto o check-in', icone: 'las la-ban' } : undefined;
}
