import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { DadosDoGrafico } from '@app/shared/components/grafico/dados-do-grafico';
import { GraficoComponent } from '@app/shared/components/grafico/grafico.component';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { nomeDoModal } from '@app/shared/infra/dialogos/nome-do-modal';
import { SharedModule } from '../../../shared/shared.module';

/** A chart across the whole screen, which has more room for it when the phone lies on its side. */
@Component({
  selector: 'app-modal-grafico-tela-cheia',
  imports: [GraficoComponent, SharedModule],
  template: `
    @if (gireOCelular()) {
      <app-cabecalho-modal titulo="Gire o celular" (fechar)="fechar()">
        <i class="las la-mobile" aria-hidden="true"></i>
        <i class="las la-arrow-right" aria-hidden="true"></i>
        <i class="las la-mobile la-rotate-90" aria-hidden="true"></i>
      </app-cabecalho-modal>
    } @else {
      <button type="button" class="fechar" aria-label="Fechar" (click)="fechar()">
        <i class="las la-times la-md" aria-hidden="true"></i>
      </button>
    }
    <ion-content [scrollY]="false">
      <app-grafico tipo="line" [dados]="grafico()" />
    </ion-content>
  `,
  styles: `
    .fechar {
      position: absolute;
      top: var(--ion-safe-area-top);
      right: var(--ion-safe-area-right);
      z-index: 1;
      width: var(--toque);
      height: var(--toque);
      border: 0;
      background: transparent;
      color: var(--cor-fontes-titulos);
    }
    app-grafico {
      height: 100%;
      padding: var(--espaco-p);
    }
  `,
})
export class ModalGraficoTelaCheiaComponent {
  readonly grafico = input.required<DadosDoGrafico>();
  readonly fechar = fecharModal();

  protected readonly gireOCelular = signal(false);

  constructor() {
    nomeDoModal(() => 'Gráfico');
    const emPe = matchMedia('(orientation: portrait)');
    const validarOrientacao = () => this.gireOCelular.set(emPe.matches);
    validarOrientacao();
    emPe.addEventListener('change', validarOrientacao);
    inject(DestroyRef).onDestroy(() => emPe.removeEventListener('change', validarOrientacao));
  }
}
