/** An event, or a class of a course, that is open for enrolment. */
export interface EventoParaInscricao {
  /** Of an event; courses may have none. */
  codigo?: number;
  codEnsinoCurso?: number;
  /** The class, which follows the price that is chosen. */
  codEnsinoTurma?: number;
  descricao?: string | null;
  descricaoCurso?: string | null;
  urlFoto?: string | null;
  destaque?: boolean;
  /** The signed-in person is enrolled in it already. */
  souInscrito?: boolean;
  /** Takes no enrolment. */
  semInscricao?: boolean;
  /** Empty: no date is given. */
  diaSemana?: string | null;
  diaSemanaExtenso?: string | null;
  dia?: number | string;
  mes?: string | null;
  mesAbreviado?: string | null;
  ano?: number | string;
  dataInicio?: string | null;
  /** "HH:mm"; "00:00" is none. */
  horaInicio?: string | null;
  /** The lowest price. */
  valor?: number;
  linkPaginaWeb?: string | null;
  nomeIgreja?: string | null;
  /** What a class offers in the list of the courses. */
  mostrarBotao?: number;
  enderecoCompleto?: string | null;
  /** The church's own HTML. */
  informacoesDivulgacao?: string | null;
  /** Asks questions of its own. */
  temFormulario?: boolean;
  /** How many companions each participant may bring. */
  quantidadeAcompanhante?: number;
  /** People who are not members may come too. */
  permitirCadastroExterno?: boolean;
  /** Ages in years, both included; 0 leaves an end open. */
  idadeInicial?: number;
  idadeFinal?: number;
  /** 0: as many as come. */
  vagasTotal?: number;
  vagasHomens?: number;
  vagasMulheres?: number;
}

/** A price; code 0 is free. */
export interface OpcaoInscricao {
  codigo: number;
  descricao: string;
  valor?: number;
  dataValidade?: string | null;
  /** The class into which this price leads. */
  codEnsinoTurma?: number;
}

export const nomeDaOferta = ({ descricao, descricaoCurso }: EventoParaInscricao) => descricao || descricaoCurso || '';
