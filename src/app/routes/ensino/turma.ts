import { tipoDeSelecao } from '@app/shared/infra/navegacao/data-temp-storage.service';

/** A row of the person's classes. A flag that the service leaves out counts as false. */
export interface DadosTurma {
  codEnsinoTurma: number;
  descEnsinoTurma: string;
  descEnsinoCurso: string;
  /** The signed-in person teaches the class. */
  lider?: boolean;
  /** The class is taught at a distance. */
  existeEad?: boolean;
  existeNota?: boolean;
  /** The class charges a fee. */
  existePagamento?: boolean;
  /** The signed-in person has paid the fee. */
  situacaoPagamento?: boolean;
}

/** The class on which all screens of the area work: `EnsinoActionSheetComponent` chooses it. */
export const TURMA = tipoDeSelecao<DadosTurma>();

export interface Disciplina {
  codigo: number;
  descricao: string;
}
