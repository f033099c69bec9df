import { Component, input } from '@angular/core';
import { OrvDatePipe } from '@core/dates/orv-date.pipe';

interface Celebracao {
  dataCelebracao: string;
  horaInicial: string;
  cultoDescricao: string;
  nomeIgreja?: string | null;
}

/** Day, hour, name and place of a celebration, inside the row or card that a list draws for it. */
@Component({
  selector: 'app-celebracao',
  imports: [OrvDatePipe],
  template: `
    <span class="quando">
      <span><i class="las la-calendar" aria-hidden="true"></i> {{ celebracao().dataCelebracao | orvDate }}</span>
      <strong><i class="las la-clock" aria-hidden="true"></i> {{ celebracao().horaInicial }}</strong>
    </span>
    <strong class="linha-titulo">{{ celebracao().cultoDescricao }}</strong>
    <small>{{ celebracao().nomeIgreja }}</small>
  `,
  styles: `
    :host {
      display: block;
    }
    .quando {
      display: flex;
      flex-wrap: wrap;
      gap: 2px var(--espaco);
      margin-bottom: 2px;
    }
  `,
  host: { class: 'linha-texto' },
})
export class CelebracaoComponent {
  readonly celebracao = input.required<Celebracao>();
}
