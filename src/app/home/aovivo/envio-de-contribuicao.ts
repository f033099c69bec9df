import { signal } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';

/**
 * A gift on its way. It belongs to the screen of the broadcast: whoever closes the form meanwhile and opens it again finds
 * the same gift there, and can't send a second one before the answer.
 */
export class EnvioDeContribuicao {
  readonly gravacao = new Gravacao();
  /** Where the gift is paid; empty until it is registered. */
  readonly paginaCheckout = signal('');
}
