/** A room on one day. Dates and times go back to the service as it sent them. */
export interface KidsSala {
  codKids: number;
  descKids: string;
  data: string;
  horaInicial: string;
  /** A `SituacaoSalaKids`. */
  situacao: number;
  /** Set when the day was cancelled. */
  dataExcecao?: string | null;
  quantidadeCheckin: number;
  quantidadeCheckout: number;
}

export interface KidsListaSalas {
  salasPassadas: KidsSala[];
  salasDisponiveis: KidsSala[];
  salasFuturas: KidsSala[];
}

/** A day and time with places to reserve. */
export interface KidsHorario {
  inicio: string;
  horaInicial: string;
}

/** A day and time for which the person holds reservations. */
export interface KidsHorarioReservado extends KidsHorario {
  descricao: string;
  qtdReservasSemCheckin: number;
}

export interface KidsReserva {
  dataReserva: string;
  hora: string;
  /** Who is to have a place; the others of `todasCriancas` are to have none. */
  criancas: number[];
  todasCriancas: number[];
}

export interface ConfiguracaoKids {
  /** A printed label also checks the child in. */
  checkinNaImpressaoEtiqueta: boolean;
  /** The signed-in person is on duty as a volunteer. */
  pessoaEstaEscalada: boolean;
  /** Children need a reservation. */
  reservaVagas: boolean;
}
