import { Component, input, output } from '@angular/core';
import { QuandoComponent } from '@app/shared/components/celebracao/quando.component';
import { Encontro } from './chamada.service';

/** A meeting as a row of a list. A tap on it opens its actions. */
@Component({
  selector: 'app-encontro',
  imports: [QuandoComponent],
  template: `
    <button type="button" class="linha" (click)="tocar.emit()">
      <span class="linha-texto">
        <app-quando [data]="encontro().data" [hora]="encontro().hora" />
        <span class="linha-titulo">{{ encontro().descricaoCurta }}</span>
        @if (encontro().naoRealizado) {
          <span class="selos">
            <span class="selo"><i class="las la-times" aria-hidden="true"></i> Não realizado</span>
          </span>
        }
      </span>
      <i class="las la-ellipsis-v acoes" aria-hidden="true"></i>
    </button>
  `,
})
export class EncontroComponent {
  readonly encontro = input.required<Encontro>();
  readonly tocar = output<void>();
}
