import { inject, Injectable } from '@angular/core';
import { DataTempStorageService, tipoDeRegistro } from './data-temp-storage.service';

/** The person that a screen hands to the personal-data, photo or medical-record screen. */
export interface DadosPaginaPessoa {
  codigo?: number;
  nome?: string;
  urlFoto?: string;
  /** Where the photo screen goes after saving. */
  redirecionar?: string;
  somenteLeitura?: boolean;
  /** The leaders of the person's group may not change the person's record. */
  bloquearLiderAlterarCadastro?: boolean;
}

export const PESSOA = tipoDeRegistro<DadosPaginaPessoa>();

/** Hands a person over from one screen to the next; without a hand-over the next one shows the signed-in person. */
@Injectable({ providedIn: 'root' })
export class PessoaEntregueService {
  private readonly dados = inject(DataTempStorageService);

  /** A row of any list will do: only what belongs to a person is taken from it. */
  abrirPessoa(url: string, pessoa: DadosPaginaPessoa): Promise<boolean> {
    const { codigo, nome, urlFoto, redirecionar, somenteLeitura, bloquearLiderAlterarCadastro } = pessoa;
    return this.dados.abrir(url, PESSOA, {
      codigo,
      nome,
      urlFoto,
      redirecionar,
      somenteLeitura,
      bloquearLiderAlterarCadastro,
    });
  }
}
