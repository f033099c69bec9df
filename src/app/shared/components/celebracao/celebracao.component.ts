import { Component, input } from '@angular/core';
import { QuandoComponent } from './quando.component';

interface Celebracao {
  dataCelebracao: string;
  horaInicial: string;
  cultoDescricao: string;
  nomeIgreja?: string | null;
}

/** Day, hour, name and place of a celebration, inside the row or card that a list draws for it. */
@Component({
  selector: 'app-celebracao',
  imports: [QuandoComponent],
  template: `
    <app-quando [data]="celebracao().dataCelebracao" [hora]="celebracao().horaInicial" />
    <strong class="linha-titulo">{{ celebracao().cultoDescricao }}</strong>
    <small>{{ celebracao().nomeIgreja }}</small>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
  host: { class: 'linha-texto' },
})
export class CelebracaoComponent {
  readonly celebracao = input.required<Celebracao>();
}
