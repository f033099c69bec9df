import { HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Opcao } from '@app/shared/entidades/opcao';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';

/** Somebody who is discipled, asks for it, or could be. */
export interface DiscipuladosModel {
  codigo: number;
  /** The code of the discipleship; `codigo` is the code of the person. */
  codPessoaDiscipulado: number;
  nome: string;
  urlFoto?: string | null;
  idade?: number | null;
  isMembro?: boolean;
  descArrolamento?: string | null;
  descClassificacao?: string | null;
  /** "A" while the discipleship waits for approval. */
  situacao?: string | null;
  /** The unit of the church to which the person is connected. */
  descNivel3?: string | null;
}

/** A meeting with a disciple, sent together with the disciple's whole record. */
export interface PessoaDiscipulado extends DiscipuladosModel {
  CodPessoa: number;
  dataContato?: string;
  descricao?: string;
}

/** The service answers every write with a plain text, also when it refuses. */
@Injectable({ providedIn: 'root' })
export class DiscipuladosService {
  private readonly http = inject(HttpClient);

  buscarDiscipulo(Pesquisa: string) {
    return this.http.get<DiscipuladosModel[]>(consulta('BuscarDiscipulo', { Pesquisa }));
  }

  listarMeusDiscipuladosEmAprovacao() {
    return this.http.get<DiscipuladosModel[] | null>('ListarMeusDiscipuladosEmAprovacao');
  }

  comboAvaliacao() {
    return this.http.get<Opcao[]>('ComboAvaliacao');
  }

  comboClassificacao() {
    return this.http.get<Opcao[]>('ComboClassificacao');
  }

  salvarDiscipulado(CodigoDiscipulo: number, CodigoClassificacao: number) {
    return this.gravar(consulta('SalvarDiscipulado', { CodigoClassificacao, CodigoDiscipulo }));
  }

  aprovarDiscipulado(CodPessoaDiscipulado: number) {
    return this.gravar(consulta('AprovarDiscipulado', { CodPessoaDiscipulado }));
  }

  recusarDiscipulado(CodPessoaDiscipulado: number) {
    return this.gravar(consulta('RecusarDiscipulado', { CodPessoaDiscipulado }));
  }

  cancelarSolicitacaoDiscipulado(codPessoaDiscipulado: number) {
    return this.gravar(consulta('CancelarSolicitacaoDiscipulado', { codPessoaDiscipulado }));
  }

  finalizarDiscipulado(discipulo: DiscipuladosModel, avaliacao: Opcao, discipulador: string | undefined) {
    return this.gravar('FinalizarDiscipulado', {
      CodPessoa: discipulo.codigo,
      CodAvaliacao: avaliacao.codigo,
      Descricao: descreverFim(discipulo, avaliacao, discipulador),
    });
  }

  salvarRegistroDiscipulado(registro: PessoaDiscipulado) {
    return this.gravar('SalvarRegistroDiscipulado', registro);
  }

  // No screen calls the next three methods.

  listarDiscipulo() {
    return this.http.get<DiscipuladosModel[] | null>('ListarDiscipulo');
  }

  listarRegistroDiscipulado(CodigoParticipante: number) {
    return this.http.get(consulta('ListarRegistroDicipulado', { CodigoParticipante }));
  }

  excluirRegistroDiscipulado(CodigoRegistroDiscipulado: number) {
    return this.gravar('ExcluirRegistroDiscipulado', { CodigoRegistroDiscipulado });
  }

  private gravar(endereco: string, corpo: object | null = null) {
    return this.http.post(endereco, corpo, { responseType: 'text' });
  }
}

/** The text stays in the person's record for good, so a missing value must not show as "undefined". */
export function descreverFim(
  { nome, descClassificacao, descNivel3 }: DiscipuladosModel,
  { descricao }: Opcao,
  discipulador: string | undefined,
): string {
  return [
    `DISCIPULADOR: ${discipulador ?? ''}`,
    `DISCIPULO: ${nome ?? ''}`,
    `CLASSIFICACAO DO DISCIPULADO: ${descClassificacao ?? ''}`,
    `CONECTADO A ${descNivel3 ?? ''}`,
    `FINALIZADO PELO DISCIPULADOR PELA AVALIAÇÃO: ${descricao ?? ''}`,
  ].join(' ');
}
