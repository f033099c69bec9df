import { afterRenderEffect, Component, computed, effect, input, untracked, viewChild } from '@angular/core';
import { from } from 'rxjs';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { buscarCaminho, desenharCaminho, textosDoCaminho } from './caminho';
import { LinkDaRotaComponent } from './link-da-rota.component';
import { MapaComponent } from './mapa.component';
import { Posicao } from './marcador';

/**
 * The way by car between two addresses, on a map with its steps below:
 * `<app-rota [centro]="centro" [origem]="casa" [destino]="encontro" />`. Like `app-mapa`, it needs the maps kit.
 */
@Component({
  selector: 'app-rota',
  imports: [LinkDaRotaComponent, MapaComponent, SharedModule],
  template: `
    <app-mapa [centro]="centro()" />
    <div class="caminho" role="region" aria-label="Caminho" tabindex="0">
      <div class="tela">
        @if (textos(); as textos) {
          <p><strong>A</strong> {{ origem() }}</p>
          @for (linha of textos.resumo; track $index) {
            <p>{{ linha }}</p>
          }
          <ol>
            @for (passo of textos.passos; track $index) {
              <li>
                <div class="lado-a-lado">
                  <span class="instrucao">{{ passo.instrucao }}</span>
                  <small class="curto">{{ passo.distancia }}</small>
                </div>
              </li>
            }
          </ol>
          <p><strong>B</strong> {{ destino() }}</p>
        }
        <app-situacao [de]="caminho">Não foi possível encontrar um caminho.</app-situacao>
        @if (caminho.vazia) {
          <app-link-da-rota [origem]="origem()" [destino]="destino()" />
        }
      </div>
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
    .caminho {
      flex: 2;
      overflow: auto;
      overflow-wrap: anywhere;
    }
    ol {
      padding-inline-start: 1.75em;
    }
    li {
      margin-block: var(--espaco-p);
    }
    .instrucao {
      white-space: pre-line;
    }
  `,
})
export class RotaComponent {
  readonly centro = input.required<Posicao>();
  readonly origem = input.required<string>();
  readonly destino = input.required<string>();

  /** A way that can't be asked for, or is refused, is shown like one that doesn't exist. */
  protected readonly caminho = new LeituraDaTela((origem: string, destino: string) =>
    from(buscarCaminho(origem, destino).catch(() => null)),
  );
  protected readonly textos = computed(() => this.caminho.valor && textosDoCaminho(this.caminho.valor));
  private readonly mapa = viewChild.required(MapaComponent);

  constructor() {
    effect(() => {
      const [origem, destino] = [this.origem(), this.destino()];
      untracked(() => this.caminho.ler(origem, destino));
    });
    afterRenderEffect((aoMudar) => {
      const { valor } = this.caminho;
      if (valor) {
        aoMudar(desenharCaminho(valor, this.mapa().mapa(), this.origem(), this.destino()));
      }
    });
  }
}
