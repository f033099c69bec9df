import { RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';
import { Opcao } from '@app/shared/entidades/opcao';

/** One child of a check-in or label request. */
export interface KidsCheckinPessoas {
  codigo: number;
  /** The room that a volunteer chose among several. */
  codSala?: number | null;
}

/** A check-in or label request. */
export interface KidsCheckinDados {
  codPessoaResponsavel: number;
  criancas: KidsCheckinPessoas[];
  /** The text of the printer's QR code, for labels only. */
  hashImpressora?: string;
}

/** What became of one child. */
export interface KidsRetornoCheckin {
  codigo: number;
  /** A `KidsTipoProblema`; 0 or nothing when the child was checked in. */
  tipoProblema?: number | null;
  /** The rooms that fit, when there are several. */
  multiplasSalas?: Opcao[] | null;
}

export interface KidsRespostaCheckin extends RespostaComando {
  dados?: { criancas?: KidsRetornoCheckin[] | null } | null;
  /** Set by `KidsService` where labels are printed without a check-in: nobody was checked in by this request. */
  semCheckin?: boolean;
}

/** A check-out request: it names one child by the code on their card, or several by their check-ins. */
export type KidsCheckout = { codPessoaResponsavelCheckout: number; nomePessoaResponsavelCheckout: string } & (
  { codCrianca: number } | { listaCodCheckin: number | string }
);
