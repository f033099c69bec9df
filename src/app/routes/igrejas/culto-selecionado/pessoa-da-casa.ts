import { ConfirmacaoCulto, ConfirmacaoExistente, ParenteMoraJunto } from '../presenca-culto/presenta-culto.service';

/** Whether a person comes, and the companions whom they bring. */
type Lugares = Omit<ConfirmacaoCulto, 'codPessoa'>;

/** Somebody for whom places can be reserved. */
export interface PessoaDaCasa extends ParenteMoraJunto, Lugares {
  /** What the service held when it was asked. Missing after a lost answer. */
  lidos?: Lugares;
}

export function lugaresDe({ codParente }: ParenteMoraJunto, confirmacoes: ConfirmacaoExistente[]): Lugares {
  const confirmacao = confirmacoes.find(({ codPessoa }) => codPessoa === codParente);
  return { presenca: !!confirmacao, qtdeVisitantes: confirmacao?.qtdeVisitantes ?? 0 };
}

/** Whether the choice for a person is another than what was read. */
export const mudou = ({ presenca, qtdeVisitantes, lidos }: PessoaDaCasa) =>
  presenca !== lidos?.presenca || qtdeVisitantes !== lidos.qtdeVisitantes;

/**
 * What to save for a person. Somebody whose places were left alone keeps what the service holds now, as others of the
 * household may have reserved meanwhile.
 */
export function aConfirmar(pessoa: PessoaDaCasa, confirmacoes: ConfirmacaoExistente[]): ConfirmacaoCulto {
  const { presenca, qtdeVisitantes } = mudou(pessoa) ? pessoa : lugaresDe(pessoa, confirmacoes);
  return { codPessoa: pessoa.codParente, presenca, qtdeVisitantes };
}
