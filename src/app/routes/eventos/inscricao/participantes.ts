import { computed, signal } from '@angular/core';
import {
  adicionarCodEnsinoTurmaSelecionada,
  calcularTotais,
  Cupom,
  CupomUtilizado,
  obterInscricaoMenorValor,
  opcoesDaTurma,
  qtdeCupomDisponivel,
} from './precos';
import { DadosPaginaInscricao, ParticipanteInscricao, PessoaParaInscricao } from './registros';

/** The people of an enrolment while it is composed. What is refused comes back as the sentence that says why. */
export class Participantes {
  private readonly lista = signal<ParticipanteInscricao[]>([]);
  private readonly cupons: CupomUtilizado[] = [];
  private chaves = 0;

  readonly itens = this.lista.asReadonly();
  readonly totais = computed(() => calcularTotais(this.inscricao.inscricoes, this.lista()));

  constructor(
    private readonly inscricao: DadosPaginaInscricao,
    private readonly codUsuario: number,
  ) {
    this.chaves = Math.max(0, ...inscricao.perguntaResposta.map(({ chave }) => chave));
    this.lista.set(inscricao.perguntaResposta);
  }

  get limite(): number {
    return this.inscricao.eventoSelecionado.quantidadeAcompanhante ?? 0;
  }

  get limiteAtingido(): string {
    return `Não é possível adicionar acompanhante, pois o limite é de ${this.limite} acompanhante(s).`;
  }

  /** Guests may share a name, so only members are looked for. */
  onde({ codigo, nome, participanteExterno }: PessoaParaInscricao): string {
    const ehEla = (pessoa: PessoaParaInscricao) => !participanteExterno && pessoa.codigo === codigo;
    if (this.lista().some(ehEla)) {
      return `${nome} já está adicionado(a) como participante.`;
    }
    const anfitriao = this.lista().find(({ listaAcompanhante }) => listaAcompanhante.some(ehEla));
    return anfitriao ? `${nome} já está adicionado(a) como acompanhante de ${anfitriao.nome}.` : '';
  }

  adicionar(pessoa: PessoaParaInscricao, apenasPagamento = false): void {
    const participante = {
      ...pessoa,
      chave: ++this.chaves,
      codInscricao: obterInscricaoMenorValor(opcoesDaTurma(this.inscricao)),
      cupom: '',
      desconto: 0,
      apenasPagamento,
      listaAcompanhante: [],
    };
    this.escrever([...this.lista(), participante]);
  }

  /** Whoever brought the companion may have left the list meanwhile: then nobody comes. */
  acompanhar(chave: number, pessoa: PessoaParaInscricao): string {
    const anfitriao = this.lista().find((participante) => participante.chave === chave);
    if (!anfitriao) {
      return '';
    }
    if (anfitriao.listaAcompanhante.length >= this.limite) {
      return this.limiteAtingido;
    }
    this.mudar(anfitriao, { listaAcompanhante: [...anfitriao.listaAcompanhante, pessoa] });
    return '';
  }

  /** The signed-in person stays as the one who pays; the companions go with whoever brought them. */
  retirar(participante: ParticipanteInscricao): void {
    if (participante.codigo === this.codUsuario) {
      this.mudar(participante, { apenasPagamento: true, listaAcompanhante: [] });
    } else {
      this.escrever(this.lista().filter(({ chave }) => chave !== participante.chave));
    }
  }

  retirarAcompanhante({ chave }: ParticipanteInscricao, pessoa: PessoaParaInscricao): void {
    const anfitriao = this.lista().find((participante) => participante.chave === chave);
    if (anfitriao) {
      const listaAcompanhante = anfitriao.listaAcompanhante.filter((acompanhante) => acompanhante !== pessoa);
      this.mudar(anfitriao, { listaAcompanhante });
    }
  }

  escolherOpcao(participante: ParticipanteInscricao, codInscricao: number): void {
    this.mudar(participante, { codInscricao });
    adicionarCodEnsinoTurmaSelecionada(this.inscricao);
  }

  /** A discount lives as long as its coupon. */
  tirarCupom(participante: ParticipanteInscricao): void {
    this.mudar(participante, { cupom: '', desconto: 0 });
    adicionarCodEnsinoTurmaSelecionada(this.inscricao);
  }

  usarCupom(participante: ParticipanteInscricao, texto: string, cupom: Cupom): string {
    if (!qtdeCupomDisponivel(this.cupons, cupom, participante)) {
      return 'Quantidade de cupom atingida!';
    }
    this.cupons.push({ ...cupom, quantidadeUsados: cupom.quantidadeUsados + 1, portador: participante });
    this.mudar(participante, { cupom: texto, desconto: cupom.desconto });
    adicionarCodEnsinoTurmaSelecionada(this.inscricao);
    return '';
  }

  private mudar({ chave }: ParticipanteInscricao, mudanca: Partial<ParticipanteInscricao>): void {
    this.escrever(this.lista().map((outro) => (outro.chave === chave ? { ...outro, ...mudanca } : outro)));
  }

  /** What is on the screen is what will be enrolled. */
  private escrever(participantes: ParticipanteInscricao[]): void {
    this.inscricao.perguntaResposta = participantes;
    this.lista.set(participantes);
  }
}
