import { HttpClient } from '@angular/common/http';
import { computed, inject, Injectable } from '@angular/core';
import { map, tap } from 'rxjs';
import { comNumeros, listaComNumeros, registroOuFalha, sucessoExplicito } from '@core/requests/respostas';
import { KidsCheckinDados, KidsCheckout, KidsRespostaCheckin } from '@app/shared/entidades/kids/kids-checkin';
import { KidsCrianca, KidsCriancaNaSala, KidsPessoa, KidsPessoaAutorizada } from './entidades/kids-crianca';
import {
  ConfiguracaoKids,
  KidsHorario,
  KidsHorarioReservado,
  KidsListaSalas,
  KidsReserva,
  KidsSala,
} from './entidades/kids-sala';
import { comNomes } from '@app/shared/entidades/nomes';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';
import { daSessao } from '@app/shared/infra/sessao/da-sessao';

export interface KidsMaterial {
  sala: string;
  data: string;
  descricao: string;
  url?: string | null;
}

export interface KidsOcorrencia {
  nomePessoa: string;
  ocorrencia: string;
}

interface CultoComCheckin {
  codigo: number;
  codCulto: number;
}

interface Autorizacao {
  codPessoaAutorizada: number;
  listaCodCriancas: number[];
}

/** Not every list brings both names of a child. */
const todasComNomes = <T extends KidsCrianca>(criancas: T[]): T[] => criancas.map(comNomes);

const comResultados = (resposta: KidsRespostaCheckin | null): KidsRespostaCheckin => {
  const comando = sucessoExplicito(resposta);
  const criancas = resposta?.dados?.criancas?.map((retorno) => comNumeros(retorno, 'codigo', 'tipoProblema'));
  return { ...comando, dados: { criancas } };
};

/** Every call names the person whose children it is about; the service does not remember one. */
@Injectable({ providedIn: 'root' })
export class KidsService {
  /** Set by the area's first screen; until then every flag counts as false. */
  readonly configuracaoKids = daSessao<ConfiguracaoKids | undefined>(() => undefined);
  /** True once the configuration says that labels are printed without a check-in. */
  readonly etiquetaSemCheckin = computed(() => {
    const configuracao = this.configuracaoKids();
    return !!configuracao && !configuracao.checkinNaImpressaoEtiqueta;
  });

  private readonly http = inject(HttpClient);
  private readonly cultoSelecionado = daSessao<CultoComCheckin | undefined>(() => undefined);

  obterConfiguracaoKids() {
    return this.http.get<ConfiguracaoKids | null>('ObterConfiguracaoKids').pipe(
      map(registroOuFalha),
      tap((configuracao) => this.configuracaoKids.set(configuracao ?? undefined)),
    );
  }

  /** The person's family and the children whom they may collect; without a code those of the signed-in person. */
  obterCriancaVinculado(codPessoa = 0) {
    return this.http
      .get<KidsCrianca[] | null>(consulta('ObterListaCriancaVinculado', { codPessoa }))
      .pipe(map(listaComNumeros('codigo', 'numeroControle')), map(todasComNomes));
  }

  /** Like `obterCriancaVinculado`, but only the children who are in a room now, and perhaps without their `codigo`. */
  obterCriancaPorResponsavel(codResponsavel: number) {
    return this.http
      .get<KidsCriancaNaSala[] | null>(consulta('ObterCriancaPorResponsavel', { codResponsavel }))
      .pipe(map(listaComNumeros('codigo', 'codKidsCheckin')), map(todasComNomes));
  }

  enviarImpressaoEtiqueta(dados: KidsCheckinDados) {
    return this.http
      .post<KidsRespostaCheckin>('NotificarImpressaoEtiquetaKids', dados)
      .pipe(map((resposta) => ({ ...comResultados(resposta), semCheckin: this.etiquetaSemCheckin() })));
  }

  efetuarCheckin(dados: KidsCheckinDados) {
    return this.http.post<KidsRespostaCheckin>('KidsEfetuarCheckin', dados).pipe(map(comResultados));
  }

  efetuarCheckinSala(codCrianca: number, codSala: number) {
    return this.http
      .post<RespostaComando>(consulta('KidsEfetuarCheckinSala', { codCrianca, codSala }), null)
      .pipe(map(sucessoExplicito));
  }

  checkoutSala(dados: KidsCheckout) {
    return this.http.post<RespostaComando>('CheckoutSala', dados).pipe(map(sucessoExplicito));
  }

  obterListaSala() {
    const comNumeros = listaComNumeros<KidsSala>('codKids', 'situacao', 'quantidadeCheckin', 'quantidadeCheckout');
    return this.http.get<KidsListaSalas | null>('ObterListaSala').pipe(
      map(registroOuFalha),
      map(
        (listas) =>
          listas && {
            salasPassadas: comNumeros(listas.salasPassadas),
            salasDisponiveis: comNumeros(listas.salasDisponiveis),
            salasFuturas: comNumeros(listas.salasFuturas),
          },
      ),
    );
  }

  abrirSala(codKids: number, data: string) {
    return this.http.get<RespostaComando>(consulta('AbrirSala', { codKids, data })).pipe(map(sucessoExplicito));
  }

  fecharSala(codKids: number, data: string) {
    return this.http.get<RespostaComando>(consulta('FecharSala', { codKids, data })).pipe(map(sucessoExplicito));
  }

  obterListaCriancaPorSala(codKids: number) {
    return this.http
      .get<KidsCriancaNaSala[] | null>(consulta('ObterListaCriancaPorSala', { CodKids: codKids }))
      .pipe(map(listaComNumeros('codigo', 'codKidsCheckin', 'codPessoaResponsavelCheckin')), map(todasComNomes));
  }

  obterListaSalaParaReserva() {
    return this.http.get<KidsHorario[] | null>('ObterListaSalaParaReserva');
  }

  obterSalasMinhasReservas() {
    return this.http.get<KidsHorarioReservado[] | null>('ObterSalasMinhasReservas');
  }

  obterReservasRealizadas(data: string, horaInicial: string) {
    return this.http
      .get<{ codPessoa: number }[] | null>(consulta('ObterReservasRealizadas', { data, horaInicial }))
      .pipe(map(listaComNumeros('codPessoa')));
  }

  obterCriancasMinhasReservas(inicio: string, horaInicial: string) {
    return this.http
      .get<(KidsCrianca & { nomeResponsavel?: string })[] | null>(
        consulta('ObterCriancasMinhasReservas', { data: inicio, horaInicial }),
      )
      .pipe(map(listaComNumeros('codigo')), map(todasComNomes));
  }

  reservarSala(reserva: KidsReserva) {
    return this.http.post<RespostaComando>('ReservarSala', reserva).pipe(map(sucessoExplicito));
  }

  /** Who may collect any of these children. */
  obterPessoaAutorizada(...codigos: number[]) {
    return this.http
      .get<KidsPessoaAutorizada[] | null>(consulta('ObterListaPessoaAutorizada', { listaCodPessoa: codigos.join() }))
      .pipe(map(listaComNumeros('codigo')));
  }

  obterPessoaMaioresDeIdade(pesquisa: string) {
    return this.http
      .get<KidsPessoa[] | null>(consulta('ObterPessoasMaioresDeIdade', { filtro: pesquisa }))
      .pipe(map(listaComNumeros('codigo')));
  }

  concederAutorizacao(dados: Autorizacao) {
    return this.http.post<RespostaComando>('concederAutorizacaoEmLote', dados).pipe(map(sucessoExplicito));
  }

  revogarAutorizacao(dados: Autorizacao) {
    return this.http.post<RespostaComando>('revogarAutorizacao', dados).pipe(map(sucessoExplicito));
  }

  /** Without a code, what was written about the signed-in person's children. */
  obterOcorrencia(codPessoa = 0) {
    return this.http.get<KidsOcorrencia[] | null>(consulta('ObterOcorrencia', { codPessoa }));
  }

  obterKidsMaterial() {
    return this.http.get<KidsMaterial[] | null>('ObterKidsMaterial');
  }

  enviarNotificacaoResponsavel(mensagem: {
    mensagemOcorrencia: string;
    codKidsCheckin: number;
    codPessoaResponsavelCheckin: number;
  }) {
    return this.http.post<RespostaComando>('EnviarNotificacaoResponsavel', mensagem).pipe(map(sucessoExplicito));
  }

  // The calls below are for the presences at a worship service. No screen uses them.

  get obterCultoSelecionado(): CultoComCheckin | undefined {
    return this.cultoSelecionado();
  }

  adicionarCultoSelecionado(culto?: CultoComCheckin): void {
    this.cultoSelecionado.set(culto);
  }

  liberarBotaoKids() {
    return this.http.get('LiberarBotaoKids');
  }

  obterCultoCheckin() {
    return this.http.get('ObterCultoCheckin');
  }

  obterKids() {
    return this.http.get(consulta('ObterKids', { codigoKidsCheckin: this.cultoSelecionado()?.codigo }));
  }

  obterParticipantePresente(codigoKids: number) {
    const codigoCheckin = this.cultoSelecionado()?.codigo;
    return this.http.get(consulta('ObterParticipantePresente', { codigoCheckin, codigoKids }));
  }

  salvarSaida(codigoKidsPresenca: number, codigoPessoaAutorizada: number, nomePessoaAutorizada: string) {
    const saida = { codigoKidsPresenca, codigoPessoaAutorizada, nomePessoaAutorizada };
    return this.http.post(consulta('SalvarSaida', saida), null);
  }

  excluirPresenca(codigoKidsPresenca: number) {
    return this.http.post(consulta('ExcluirPresenca', { codigoKidsPresenca }), null);
  }

  obterLocal(codPessoa: number) {
    return this.http.get(consulta('ObterLocal', { codPessoa }));
  }

  obterResponsavel(pesquisa: string) {
    return this.http.get<KidsPessoa[] | null>(consulta('PesquisarResponsavelComFilho', { filtro: pesquisa }));
  }
}
