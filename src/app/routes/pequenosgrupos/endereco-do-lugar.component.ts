import { Component, input } from '@angular/core';
import { Lugar } from './encontros';

/** The address lines in the windows of the area's maps. */
@Component({
  selector: 'app-endereco-do-lugar',
  template: `
    <div class="linha-detalhe">
      <i class="las la-map-marker" aria-hidden="true"></i>
      <span>
        @if (de().endereco) {
          {{ de().endereco }} {{ de().numero }}<br />
        }
        {{ de().cep }} {{ de().bairro }}<br />
        {{ de().cidade }}{{ de().uf && ' - ' + de().uf }}
      </span>
    </div>
  `,
  styles: `
    :host {
      display: block;
      margin-top: 4px;
    }
  `,
})
export class EnderecoDoLugarComponent {
  readonly de = input.required<Lugar>();
}
