import { Component, input } from '@angular/core';
import { COM_MARCAS } from '@core/search/por-salvar';

/** Shows the `aviso` of `CodigosLidos`. While there is one, the page holds something that is not saved. */
@Component({
  selector: 'app-sem-resposta',
  template: '{{ aviso() }}',
  host: { role: 'status', '[class]': 'aviso() && comMarcas' },
})
export class SemRespostaComponent {
  readonly aviso = input.required<string>();

  protected readonly comMarcas = COM_MARCAS;
}
