import { OpcaoInscricao } from '../ofertas/registros';
import { DadosPaginaInscricao, ParticipanteInscricao } from './registros';

type Escolha = Pick<ParticipanteInscricao, 'codInscricao' | 'desconto' | 'apenasPagamento'>;

const opcaoDe = (opcoes: OpcaoInscricao[], { codInscricao }: Pick<Escolha, 'codInscricao'>) =>
  opcoes.find(({ codigo }) => codigo === codInscricao);

/** The price that a new participant gets: the last free one, else the first of the lowest. Without prices it is free. */
export function obterInscricaoMenorValor(opcoes: OpcaoInscricao[]): number {
  const gratuita = opcoes.findLast(({ valor }) => !valor);
  const maisBarata = opcoes.reduce<OpcaoInscricao | undefined>(
    (menor, opcao) => ((opcao.valor ?? 0) < (menor?.valor ?? Infinity) ? opcao : menor),
    undefined,
  );
  return (gratuita ?? maisBarata)?.codigo ?? 0;
}

/** Another class of the course has prices of its own: they lead into it. */
export function opcoesDaTurma({ ehEvento, eventoSelecionado, inscricoes }: DadosPaginaInscricao): OpcaoInscricao[] {
  const daTurma = inscricoes.filter(({ codEnsinoTurma }) => codEnsinoTurma === eventoSelecionado.codEnsinoTurma);
  return ehEvento || !daTurma.length ? inscricoes : daTurma;
}

/** What the order costs. Whoever only pays, and companions, cost nothing. */
export function calcularTotais(opcoes: OpcaoInscricao[], participantes: Escolha[]) {
  const valores = participantes
    .filter(({ apenasPagamento }) => !apenasPagamento)
    .map((participante) => ({ valor: opcaoDe(opcoes, participante)?.valor ?? 0, desconto: participante.desconto }));
  const descontoTotal = valores.reduce((soma, { valor, desconto }) => soma + (valor * desconto) / 100, 0);
  const qtdeInscritos = valores.length;
  return {
    qtdeInscritos,
    descricaoInscritos: qtdeInscritos > 1 ? 'Inscrições' : 'Inscrição',
    descontoTotal,
    valorTotal: valores.reduce((soma, { valor }) => soma + valor, 0) - descontoTotal,
  };
}

/** More than R$ 0,00: percentages leave crumbs. */
export const custaAlgo = (total = 0) => total >= 0.005;

/** There is nothing to pay in this event, whatever is chosen. */
export const somenteGratuito = (opcoes: OpcaoInscricao[]) => !opcoes.some(({ valor }) => (valor ?? 0) > 0);

/** Only the code 0 is free: a price of nothing under another code goes through the payment. */
export const todasInscricoesSelecionadasSaoGratuitas = (participantes: Pick<Escolha, 'codInscricao'>[]) =>
  participantes.every(({ codInscricao }) => codInscricao === 0);

/** The prices of a course lead into its classes; the last choice decides for the whole enrolment. */
export function adicionarCodEnsinoTurmaSelecionada(inscricao: DadosPaginaInscricao): void {
  const { ehEvento, eventoSelecionado, inscricoes, perguntaResposta } = inscricao;
  const opcao = perguntaResposta.map((participante) => opcaoDe(inscricoes, participante)).findLast(Boolean);
  if (!ehEvento && opcao) {
    eventoSelecionado.codEnsinoTurma = opcao.codEnsinoTurma;
  }
}

/** A validated coupon, and for whom it was used on this screen. */
export interface Cupom {
  codigo: number;
  quantidade: number;
  quantidadeUsados: number;
  /** Per cent. */
  desconto: number;
}
type Portador = Pick<ParticipanteInscricao, 'chave' | 'codigo'>;
export type CupomUtilizado = Cupom & { portador: Portador };

/** Guests have no code, so only their entry tells them apart; anybody else may have left and come back. */
const mesmaPessoa = (um: Portador, outro: Portador) =>
  um.codigo ? um.codigo === outro.codigo : um.chave === outro.chave;

/** False when somebody else has taken its last use here: the service does not know of it yet. */
export const qtdeCupomDisponivel = (usados: CupomUtilizado[], { codigo }: Cupom, portador: Portador) =>
  !usados.some(
    (usado) =>
      usado.codigo === codigo && usado.quantidadeUsados === usado.quantidade && !mesmaPessoa(usado.portador, portador),
  );
