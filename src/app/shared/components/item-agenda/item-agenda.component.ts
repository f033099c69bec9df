import { booleanAttribute, Component, input, output } from '@angular/core';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { ItemAgenda } from '@app/shared/entidades/igrejas/item-agenda';

/** An item of the church's agenda as a card with its picture, in a `<div class="cartoes">`; between the tags, further lines. */
@Component({
  selector: 'app-item-agenda',
  imports: [ImagemPadraoDirective],
  template: `
    <img loading="lazy" alt="" default="/assets/orvalia-banner-default.png" [src]="item().largeimage" />
    <button type="button" class="linha" [disabled]="!ativo()" (click)="tocar.emit()">
      <span class="data">
        <small>{{ item().mesAbreviado }}</small>
        <strong>{{ item().dia }}</strong>
        <small class="semana">{{ item().diaSemana }}</small>
      </span>
      <span class="linha-texto">
        <strong class="linha-titulo">{{ item().titulo }}</strong>
        <small>{{ item().descricao }}</small>
        <ng-content />
      </span>
      <span class="fim">
        {{ item().hora }}
        @if (ativo()) {
          <i class="las la-ellipsis-v acoes" aria-hidden="true"></i>
        }
      </span>
    </button>
  `,
  styleUrl: './item-agenda.component.scss',
})
export class ItemAgendaComponent {
  readonly item = input.required<ItemAgenda>();
  readonly ativo = input(false, { transform: booleanAttribute });
  readonly tocar = output<void>();
}
