import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map } from 'rxjs';
import { diaDoCampo } from '@core/dates/orv-date.service';
import { registroOuFalha } from '@core/requests/respostas';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta, RespostaComando } from '@app/shared/infra/requisicoes/requisicoes';
import { daSessao } from '@app/shared/infra/sessao/da-sessao';

export interface EstadoCivil extends Opcao {
  /** True when people of this marital status live with somebody. */
  companheiro?: boolean;
}

/** A person found by name. `pesquisarVisitanteCulto` also brings the rest of the person's record. */
export interface VisitanteEncontrado {
  codigo: number;
  nome: string;
  urlFoto?: string;
  idade?: number;
  nomeIgreja?: string;
  dataNascimento?: string;
  [campo: string]: unknown;
}

export interface RespostaCadastroVisitante extends RespostaComando {
  /** The codes of the people who were registered. */
  dados?: number[];
}

/** Registers visitors of small groups, worship services and the kids' area, and keeps which of them it is for. */
@Injectable({ providedIn: 'root' })
export class CadastroVisitanteService {
  private readonly http = inject(HttpClient);
  private readonly origemCadastro = daSessao<number | undefined>(() => undefined);
  private readonly codLocalDecisao = daSessao<number | undefined>(() => undefined);

  /** Takes a value of `OrigemCadastroVisitante`, or nothing for a small group. */
  adicionarOrigemCadastro(origem?: number): void {
    this.origemCadastro.set(origem);
  }

  obterOrigemCadastro(): number | undefined {
    return this.origemCadastro();
  }

  /** The worship service is kept until another one is chosen. Only registrations of the origin `Culto` use it. */
  adicionarCodLocalDecisao(codLocalDecisao: number): void {
    this.codLocalDecisao.set(codLocalDecisao);
  }

  obterCodLocalDecisao(): { codCulto?: number } {
    return { codCulto: this.codLocalDecisao() };
  }

  obterComboEstadoCivil() {
    return this.http.get<EstadoCivil[]>('ComboEstadoCivil');
  }

  obterListaComoSoubeDaIgreja() {
    return this.http.get<Opcao[]>('ObterListaComoSoubeDaIgreja');
  }

  pesquisarVisitantePG(pesquisa: string) {
    return this.http.get<VisitanteEncontrado[]>(consulta('BuscarVisitantePG', { NomeVisitante: pesquisa }));
  }

  pesquisarVisitanteCulto(pesquisa: string) {
    return this.http.get<VisitanteEncontrado[]>(consulta('BuscarVisitanteCulto', { nomeVisitante: pesquisa }));
  }

  pesquisarResponsavel(pesquisa: string) {
    return this.http.get<{ codigo: number; nome: string }[]>(consulta('ObterResponsavel', { filtro: pesquisa }));
  }

  salvarVisitante(codigoPG: number, dados: object) {
    return this.registrar(consulta('SalvarVisitantePG', { CodigoPG: codigoPG }), dados);
  }

  salvarVisitanteCulto(dados: object) {
    return this.registrar('SalvarVisitanteCulto', dados);
  }

  salvarVisitanteCultoKids(dados: object) {
    return this.http
      .post<RespostaCadastroVisitante | null>('SalvarCadastroVisitante', dados)
      .pipe(map(registroOuFalha));
  }

  adicionarVisitante(codigoPG: number, codigoPessoa: number) {
    return this.registrar(consulta('AdicionarVisitantePG', { CodigoPG: codigoPG, CodigoPessoa: codigoPessoa }), null);
  }

  /** The age in whole years; 0 for an unreadable date. Those born on 29 February turn a year older on 1 March. */
  obterIdade(dataNascimento: Date | string | null | undefined): number {
    const [ano, mes, dia] = diaDoCampo(dataNascimento).split('-').map(Number);
    if (!dia || ano < 1800) {
      return 0;
    }
    const hoje = new Date();
    const fezAniversario = (hoje.getMonth() + 1 - mes || hoje.getDate() - dia) >= 0;
    return hoje.getFullYear() - ano - (fezAniversario ? 0 : 1);
  }

  /** The reply is taken as text, because one that is not JSON would count as a failure. */
  private registrar(endpoint: string, dados: object | null) {
    return this.http.post(endpoint, dados, { responseType: 'text' });
  }
}
