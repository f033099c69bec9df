/** An event, or a class of a course, that is open for enrolment. */
export interface EventoParaInscricao {
  /** The code of an event; courses may have none. */
  codigo?: number;
  codEnsinoCurso?: number;
  /** The class of the course; choosing a price of another class changes it. */
  codEnsinoTurma?: number;
  descricao?: string | null;
  descricaoCurso?: string | null;
  urlFoto?: string | null;
  destaque?: boolean;
  /** The signed-in person is enrolled in it already. */
  souInscrito?: boolean;
  /** Nobody can enrol. */
  semInscricao?: boolean;
  /** Empty when the event has no date. */
  diaSemana?: string | null;
  diaSemanaExtenso?: string | null;
  dia?: number | string;
  mes?: string | null;
  mesAbreviado?: string | null;
  ano?: number | string;
  dataInicio?: string | null;
  /** Written "HH:mm"; "00:00" means that no time is given. */
  horaInicio?: string | null;
  /** The lowest price. */
  valor?: number;
  linkPaginaWeb?: string | null;
  nomeIgreja?: string | null;
  /** Which button or text a class shows in the list of the classes. */
  mostrarBotao?: number;
  enderecoCompleto?: string | null;
  /** HTML that the church wrote. */
  informacoesDivulgacao?: string | null;
  /** The event asks questions of those who enrol. */
  temFormulario?: boolean;
  /** How many companions each participant may bring. */
  quantidadeAcompanhante?: number;
  /** People who are not members may come too. */
  permitirCadastroExterno?: boolean;
  /** Ages in years, both included; 0 leaves an end open. */
  idadeInicial?: number;
  idadeFinal?: number;
  /** 0 when the number of places is not limited. */
  vagasTotal?: number;
  vagasHomens?: number;
  vagasMulheres?: number;
}

/** A price; code 0 is free. */
export interface OpcaoInscricao {
  codigo: number;
  descricao?: string | null;
  valor?: number;
  dataValidade?: string | null;
  /** The class into which this price leads. */
  codEnsinoTurma?: number;
}

export const nomeDaOferta = ({ descricao, descricaoCurso }: EventoParaInscricao) => descricao || descricaoCurso || '';

/** The code by which the service finds the event, or the class of the course. */
export const codigoDaOferta = (ehEvento: boolean, { codigo, codEnsinoTurma }: EventoParaInscricao) =>
  (ehEvento ? codigo : codEnsinoTurma) ?? 0;
