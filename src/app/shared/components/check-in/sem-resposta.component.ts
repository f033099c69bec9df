import { Component, input } from '@angular/core';

/** Shows the `aviso` of `CodigosLidos`. While there is one, the page holds something that is not saved. */
@Component({
  selector: 'app-sem-resposta',
  template: '{{ aviso() }}',
  host: { role: 'status', '[class.com-marcas]': 'aviso()' },
})
export class SemRespostaComponent {
  readonly aviso = input.required<string>();
}
