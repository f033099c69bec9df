import { afterRenderEffect, Component, ElementRef, input, signal, viewChild } from '@angular/core';
import { MapaComponent } from './mapa.component';
import { Posicao } from './marcador';

/**
 * The way by car between two addresses, on a map with its steps below:
 * `<app-rota [centro]="centro" [origem]="casa" [destino]="encontro" />`. Like `app-mapa`, it needs the maps kit.
 */
@Component({
  selector: 'app-rota',
  imports: [MapaComponent],
  template: `
    <app-mapa [centro]="centro()" />
    <div class="passos" role="region" aria-label="Caminho" tabindex="0">
      @if (semCaminho()) {
        <p role="status">Não foi possível encontrar um caminho.</p>
      }
      <div #passos></div>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
    }
    app-mapa {
      flex: 3;
    }
    .passos {
      flex: 2;
      overflow: auto;
      padding: var(--espaco);
      background: #fff; /* the kit writes in dark letters, whatever the church's colours */
      color: #1f2933;
    }
  `,
})
export class RotaComponent {
  readonly centro = input.required<Posicao>();
  readonly origem = input.required<string>();
  readonly destino = input.required<string>();

  protected readonly semCaminho = signal(false);
  private readonly mapa = viewChild.required(MapaComponent);
  private readonly passos = viewChild.required<ElementRef<HTMLElement>>('passos');

  constructor() {
    afterRenderEffect((aoMudar) => {
      const desenho = new google.maps.DirectionsRenderer({
        map: this.mapa().mapa(),
        panel: this.passos().nativeElement,
      });
      const pedido = { origin: this.origem(), destination: this.destino(), travelMode: google.maps.TravelMode.DRIVING };
      let atual = true;
      this.semCaminho.set(false);
      new google.maps.DirectionsService().route(pedido).then(
        (caminho) => atual && desenho.setDirections(caminho),
        () => atual && this.semCaminho.set(true),
      );
      aoMudar(() => {
        atual = false;
        desenho.setMap(null);
        desenho.setPanel(null);
      });
    });
  }
}
