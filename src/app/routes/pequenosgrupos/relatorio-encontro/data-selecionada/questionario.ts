import { itensDaLista, SelectItemSelecao } from '@core/enums/select-item-selecao';
import { TipoDePergunta } from '@app/shared/components/pergunta/pergunta.component';
import { PerguntaRespostaPG } from '../../encontros';

/** The kind of field and the key of the answer for each `tipoResposta`. Other questions are sent back unchanged. */
export const RESPOSTAS = new Map<number | undefined, { tipo: TipoDePergunta; campo: keyof PerguntaRespostaPG }>([
  [1, { tipo: 'texto', campo: 'descResposta' }],
  [2, { tipo: 'numero', campo: 'descRespostaInt' }],
  [3, { tipo: 'selecao', campo: 'codPessoaResposta' }],
  [4, { tipo: 'selecao', campo: 'descResposta' }],
]);

/** The people to choose from. Somebody who was an answer and has left the group since is listed by their code. */
export function participantesItens(participantes: { codigo: number; nome: string }[], perguntas: PerguntaRespostaPG[]) {
  const sairam = new Set(perguntas.map(({ codPessoaResposta }) => codPessoaResposta ?? 0));
  participantes.forEach(({ codigo }) => sairam.delete(codigo));
  sairam.delete(0);
  const itens = itensDaLista(participantes, 'codigo', 'nome') ?? [];
  return [...itens, ...[...sairam].map((codigo) => new SelectItemSelecao(codigo, `Cod. ${codigo}`))];
}
