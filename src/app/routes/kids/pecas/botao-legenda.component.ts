import { Component, inject } from '@angular/core';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { LegendaIconesComponent } from '../modais/legenda-icones.component';

/** Explains the marks of the children's cards. */
@Component({
  selector: 'app-botao-legenda',
  template: `
    <button type="button" aria-label="Legenda dos ícones" (click)="abrir()">
      <i class="las la-info-circle la-2x" aria-hidden="true"></i>
    </button>
  `,
  styles: `
    button {
      min-width: var(--toque);
      min-height: var(--toque);
      border: 0;
      background: transparent;
      color: var(--cor-fontes-titulos);
    }
  `,
})
export class BotaoLegendaComponent {
  private readonly dialogo = inject(DialogoService);

  protected abrir(): void {
    void this.dialogo.modal(LegendaIconesComponent, undefined, 'meia');
  }
}
