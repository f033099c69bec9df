import { Component, computed, input } from '@angular/core';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { SharedModule } from '../../../shared/shared.module';

/** The maps platform's own page, which finds the way without a key. */
const PAGINA = 'https://www.google.com/maps/dir/';

/** Leads to the way between two addresses outside the application, for whoever gets none in it. */
@Component({
  selector: 'app-link-da-rota',
  imports: [SharedModule],
  template: `
    @if (destino()) {
      <ion-button expand="block" class="btn-destaque-normal" [href]="endereco()">
        <i class="las la-external-link-alt mr-2" aria-hidden="true"></i>Abrir no Google Maps
      </ion-button>
    }
  `,
})
export class LinkDaRotaComponent {
  readonly origem = input.required<string>();
  readonly destino = input.required<string>();

  protected readonly endereco = computed(() =>
    consulta(PAGINA, { api: 1, origin: this.origem(), destination: this.destino() }),
  );
}
