import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  viewChild,
} from '@angular/core';
import { agrupar } from './agrupar-marcadores';
import { Marcador, Posicao } from './marcador';

/**
 * A map with markers. What stands between the tags is shown in its only window, which the screen fills and then opens:
 *
 *     <app-mapa #mapa [centro]="centro()" [marcadores]="marcadores()" (tocar)="pessoa.set($event.de); mapa.abrirJanela($event)">
 *       {{ pessoa()?.nome }}
 *     </app-mapa>
 *
 * Draw it only after `KitDeMapasService.carregar()` has answered, and give it a height.
 */
@Component({
  selector: 'app-mapa',
  template: `
    <div #area class="area"></div>
    <div hidden>
      <div #conteudo class="janela"><ng-content /></div>
    </div>
  `,
  styles: `
    :host {
      display: block;
      position: relative;
      isolation: isolate;
    }
    .area {
      position: absolute;
      inset: 0;
    }
    .janela {
      min-width: 200px;
      color: #1f2933; /* the kit's windows are white, whatever the church's colours */
      font-size: var(--texto-p);
    }
  `,
})
export class MapaComponent<T> {
  readonly centro = input.required<Posicao>();
  readonly zoom = input(15);
  readonly marcadores = input<Marcador<T>[]>([]);
  readonly tocar = output<Marcador<T>>();

  /** The kit's own map, for drawing other things than markers on it. */
  readonly mapa = computed(() => new google.maps.Map(this.area().nativeElement, { mapTypeId: 'roadmap' }));
  private readonly injector = inject(Injector);
  private readonly area = viewChild.required<ElementRef<HTMLElement>>('area');
  private readonly conteudo = viewChild.required<ElementRef<HTMLElement>>('conteudo');
  private readonly janela = computed(() => new google.maps.InfoWindow({ content: this.conteudo().nativeElement }));
  private readonly desenhados = new Map<Marcador<T>, google.maps.Marker>();

  constructor() {
    afterRenderEffect(() => this.mapa().setOptions({ center: this.centro(), zoom: this.zoom() }));
    afterRenderEffect((aoMudar) => {
      this.marcadores().forEach((marcador) => this.desenhados.set(marcador, this.desenhar(marcador)));
      const soltar = agrupar(this.mapa(), this.desenhados);
      aoMudar(() => {
        this.janela().close();
        soltar();
        this.desenhados.clear();
      });
    });
  }

  /** Opens the window at a marker, after its new content has been drawn. */
  abrirJanela(marcador: Marcador<T>): void {
    const abrir = () => {
      const anchor = this.desenhados.get(marcador);
      if (anchor) {
        this.janela().open({ map: this.mapa(), anchor });
      }
    };
    afterNextRender(abrir, { injector: this.injector });
  }

  private desenhar(marcador: Marcador<T>): google.maps.Marker {
    const desenhado = new google.maps.Marker({
      position: marcador.posicao,
      title: marcador.titulo,
      icon: { url: `assets/mapa/${marcador.icone}.png`, scaledSize: new google.maps.Size(40, 50) },
    });
    desenhado.addListener('click', () => this.tocar.emit(marcador));
    return desenhado;
  }
}
