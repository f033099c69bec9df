import { Component, input } from '@angular/core';

/** Keeps the place of a part of the home screen until its first content is there. */
@Component({
  selector: 'app-home-carregando',
  template: `
    @if (parte() === 'destaques') {
      <div class="slide"></div>
      <div class="pontos">
        @for (ponto of [1, 2, 3, 4]; track ponto) {
          <div></div>
        }
      </div>
    } @else {
      <div class="texto"></div>
      <div class="fila">
        @for (cartao of [1, 2, 3]; track cartao) {
          <div [style.height.px]="parte() === 'videos' ? 117 : 190"></div>
        }
      </div>
      @if (parte() === 'videos') {
        <div class="texto"></div>
      }
    }
  `,
  styleUrl: './home-carregando.component.scss',
  host: { role: 'status', 'aria-label': 'Carregando' },
})
export class HomeCarregando {
  readonly parte = input.required<'destaques' | 'videos' | 'noticias'>();
}
