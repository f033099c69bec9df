import { Component, inject, input } from '@angular/core';
import { LeituraDaTela } from '@app/shared/edicao/leitura-da-tela';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { KitDeMapasService } from '../mapa/kit-de-mapas.service';
import { Posicao } from '../mapa/marcador';
import { RotaComponent } from '../mapa/rota.component';
import { SharedModule } from '../../../shared/shared.module';

/** The way to the group's meeting. */
@Component({
  selector: 'app-modal-mapa',
  imports: [RotaComponent, SharedModule],
  template: `
    <app-cabecalho-modal titulo="MAPA" (fechar)="fechar()" />
    <ion-content [scrollY]="false">
      @if (kit.valor) {
        <app-rota [centro]="geoCenter()" [origem]="endereco().origem ?? ''" [destino]="endereco().destino ?? ''" />
      }
      <app-situacao [de]="kit" />
    </ion-content>
  `,
  styles: `
    app-rota {
      height: 100%;
    }
  `,
})
export class ModalMapaComponent {
  readonly geoCenter = input.required<Posicao>();
  readonly endereco = input.required<{ origem?: string | null; destino?: string | null }>();
  readonly fechar = fecharModal();

  private readonly mapas = inject(KitDeMapasService);
  protected readonly kit = new LeituraDaTela(() => this.mapas.carregar());

  constructor() {
    this.kit.ler();
  }
}
