import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, input, output } from '@angular/core';
import { AvatarComponent } from '../avatar/avatar.component';

/**
 * A person in a list: photo, name with age, and below it the lines that the screen writes, each a `<small>`. With `acoes`
 * the whole card can be tapped, and three dots at its end say so; `<i fim>` takes their place.
 *
 *     <app-cartao-pessoa [foto]="p.urlFoto" [nome]="p.nome" [idade]="p.idade" [acoes]="ehLider" (tocar)="mostrarAcoes(p)">
 *       <small>{{ p.descArrolamento }}</small>
 *     </app-cartao-pessoa>
 */
@Component({
  selector: 'app-cartao-pessoa',
  imports: [AvatarComponent, NgTemplateOutlet],
  template: `
    <ng-template #conteudo>
      <app-avatar [imgUrl]="foto()" [codigo]="codigo()" [dataInicio]="dataInicio()" />
      <span class="linha-texto">
        <span class="linha-titulo">{{ nome() }}</span>
        @if ((idade() ?? 0) > 0) {
          ({{ idade() }}&nbsp;anos)
        }
        <ng-content />
      </span>
      <ng-content select="[fim]">
        @if (acoes()) {
          <i class="las la-ellipsis-v acoes" aria-hidden="true"></i>
        }
      </ng-content>
    </ng-template>
    @if (acoes()) {
      <button type="button" class="linha" (click)="tocar.emit()">
        <ng-container [ngTemplateOutlet]="conteudo" />
      </button>
    } @else {
      <div class="linha">
        <ng-container [ngTemplateOutlet]="conteudo" />
      </div>
    }
  `,
})
export class CartaoPessoaComponent {
  readonly nome = input.required<string>();
  readonly foto = input<string | null>();
  readonly idade = input<number | null>();
  /** Shown below the photo, like `dataInicio`. */
  readonly codigo = input<number | null>();
  readonly dataInicio = input<string | null>();
  readonly acoes = input(false, { transform: booleanAttribute });
  readonly tocar = output<void>();
}
