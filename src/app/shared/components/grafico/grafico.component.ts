import { afterRenderEffect, Component, DestroyRef, ElementRef, inject, input, viewChild } from '@angular/core';
import type { Chart } from 'chart.js';

export type SerieDoGrafico = { rotulo: string; valor: number }[];

/** The first two slices of a pie; further ones are left to the library. */
const FATIAS = ['#2f8f4e', '#c8372d'];

/**
 * One series of numbers as a line or a pie: `<app-grafico tipo="line" nome="Inscrições" [serie]="porDia()" />`. Other
 * numbers are drawn anew; those who don't see the drawing find them in a table.
 */
@Component({
  selector: 'app-grafico',
  template: `
    <canvas #tela aria-hidden="true"></canvas>
    <table class="so-para-leitores">
      @for (ponto of serie(); track $index) {
        <tr>
          <th scope="row">{{ ponto.rotulo }}</th>
          <td>{{ ponto.valor }}</td>
        </tr>
      }
    </table>
  `,
  styles: `
    :host {
      display: block;
      position: relative;
      overflow: hidden; /* until the drawing has followed a narrower screen */
      height: 260px;
    }
  `,
})
export class GraficoComponent {
  readonly tipo = input.required<'line' | 'pie'>();
  readonly nome = input.required<string>();
  readonly serie = input.required<SerieDoGrafico>();

  private readonly tela = viewChild.required<ElementRef<HTMLCanvasElement>>('tela');
  private desenho?: Chart;
  private vez = 0;

  constructor() {
    afterRenderEffect(() => void this.desenhar(this.tipo(), this.nome(), this.serie()));
    inject(DestroyRef).onDestroy(() => {
      this.vez++;
      this.desenho?.destroy();
    });
  }

  private async desenhar(tipo: 'line' | 'pie', nome: string, serie: SerieDoGrafico): Promise<void> {
    const vez = ++this.vez;
    const { default: Grafico } = await import('chart.js/auto');
    if (vez !== this.vez) {
      return; // newer numbers, or the screen has gone
    }
    this.desenho?.destroy();
    const cores = tipo === 'pie' ? { backgroundColor: FATIAS } : {};
    this.desenho = new Grafico(this.tela().nativeElement, {
      type: tipo,
      data: {
        labels: serie.map(({ rotulo }) => rotulo),
        datasets: [{ label: nome, data: serie.map(({ valor }) => valor), ...cores }],
      },
      options: { maintainAspectRatio: false },
    });
  }
}
