import { Injectable } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { daSessao } from '@app/shared/infra/sessao/da-sessao';

/**
 * A gift on its way. It outlives the form and the screen of the broadcast: whoever closes them meanwhile and opens them
 * again finds the same gift there, and can't send a second one before the answer.
 */
@Injectable({ providedIn: 'root' })
export class EnvioDeContribuicaoService {
  readonly gravacao = new Gravacao();
  /** Where the gift is paid; empty until it is registered. */
  readonly paginaCheckout = daSessao(() => '');
}
