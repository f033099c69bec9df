import { Component, computed, inject, input } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { KitDeMapasService } from '../mapa/kit-de-mapas.service';
import { LinkDaRotaComponent } from '../mapa/link-da-rota.component';
import { Posicao } from '../mapa/marcador';
import { RotaComponent } from '../mapa/rota.component';
import { SharedModule } from '../../../shared/shared.module';

/** The way to the group's meeting. */
@Component({
  selector: 'app-modal-mapa',
  imports: [LinkDaRotaComponent, RotaComponent, SharedModule],
  template: `
    <app-cabecalho-modal titulo="MAPA" (fechar)="fechar()" />
    <ion-content [scrollY]="!kit.valor">
      @if (kit.valor) {
        <app-rota [centro]="geoCenter()" [origem]="origem()" [destino]="destino()" />
      } @else {
        <div class="tela">
          <app-situacao [de]="kit" />
          @if (kit.falha) {
            <app-link-da-rota [origem]="origem()" [destino]="destino()" />
          }
        </div>
      }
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
  protected readonly origem = computed(() => this.endereco().origem ?? '');
  protected readonly destino = computed(() => this.endereco().destino ?? '');

  private readonly mapas = inject(KitDeMapasService);
  protected readonly kit = new LeituraDaTela(() => this.mapas.carregar());

  constructor() {
    this.kit.ler();
  }
}
