import { Component, input } from '@angular/core';
import { OrvDatePipe } from '@core/dates/orv-date.pipe';

/** Day and hour of something that happens, in the text of its row. */
@Component({
  selector: 'app-quando',
  imports: [OrvDatePipe],
  template: `
    <span><i class="las la-calendar" aria-hidden="true"></i> {{ data() | orvDate }}</span>
    <strong><i class="las la-clock" aria-hidden="true"></i> {{ hora() }}</strong>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 2px var(--espaco);
      margin-bottom: 2px;
    }
  `,
})
export class QuandoComponent {
  readonly data = input.required<string>();
  readonly hora = input<string | null>();
}
