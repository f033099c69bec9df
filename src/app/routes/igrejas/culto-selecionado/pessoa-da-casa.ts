import { ConfirmacaoCulto, ConfirmacaoExistente, ParenteMoraJunto } from '../presenca-culto/presenta-culto.service';

/** Somebody for whom places can be reserved: whether they come, and the companions whom they bring. */
export interface PessoaDaCasa extends ParenteMoraJunto, Omit<ConfirmacaoCulto, 'codPessoa'> {}

export function comLugares(pessoa: ParenteMoraJunto, confirmacoes: ConfirmacaoExistente[]): PessoaDaCasa {
  const confirmacao = confirmacoes.find(({ codPessoa }) => codPessoa === pessoa.codParente);
  return { ...pessoa, presenca: !!confirmacao, qtdeVisitantes: confirmacao?.qtdeVisitantes ?? 0 };
}
