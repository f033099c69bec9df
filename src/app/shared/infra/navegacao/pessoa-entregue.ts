import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { DataTempStorageService } from './data-temp-storage.service';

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

const CHAVES: Record<keyof DadosPaginaPessoa, true> = {
  codigo: true,
  nome: true,
  urlFoto: true,
  redirecionar: true,
  somenteLeitura: true,
  bloquearLiderAlterarCadastro: true,
};

/** Hands a person over from one screen to the next; without a hand-over the next one shows the signed-in person. */
@Injectable({ providedIn: 'root' })
export class PessoaEntregueService {
  private readonly armazem = inject(DataTempStorageService);
  private readonly nav = inject(NavController);

  async abrirPessoa(url: string, dados: DadosPaginaPessoa): Promise<boolean> {
    this.armazem.dadosPagina = dados;
    let abriu = false;
    try {
      return (abriu = await this.nav.navigateForward(url));
    } finally {
      if (!abriu && this.armazem.dadosPagina === dados) {
        this.armazem.dadosPagina = undefined; // the next screen that a menu opens would show this person
      }
    }
  }

  /**
   * Takes the person out of the slot; ask on every entry into the screen and keep the answer. The slot also
   * carries records of other kinds, which have a `codigo` of their own: those are no person.
   */
  pessoaEntregue(): DadosPaginaPessoa | undefined {
    const dados = this.armazem.dadosPagina;
    this.armazem.dadosPagina = undefined;
    const ehPessoa = !!dados && Object.keys(dados).every((chave) => Object.hasOwn(CHAVES, chave));
    return ehPessoa ? { ...dados } : undefined;
  }
}
