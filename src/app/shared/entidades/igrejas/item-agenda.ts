/** One item of the church's agenda, as the service lists it. */
export interface ItemAgenda {
  /** A `TipoAgenda`, or a kind that the application does not know. */
  tipoAgenda: number;
  data: string;
  dia: number | string;
  mesAbreviado: string;
  diaSemana: string;
  hora: string;
  titulo: string;
  descricao: string;
  largeimage: string;
  /** The church's own HTML on a worship service. */
  texto?: string | null;
  /** Code of the worship service, the event or the course's class, whichever the item stands for. */
  codCulto: number;
  /** The page of an event or a course. */
  linkPaginaWeb?: string | null;
  /** Only an item of the kind `TipoAgenda.Escala`, a person's duty, has these three. */
  situacaoEscala?: number;
  codCultoEquipe?: number;
  /** The day that the person had offered, if that led to the duty. */
  codigo?: number | null;
}
