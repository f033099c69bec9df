import { booleanAttribute, Component, input, output } from '@angular/core';
import { CartaoPessoaComponent } from '@app/shared/components/cartao-pessoa/cartao-pessoa.component';
import { DiscipuladosModel } from './discipulados.service';

/** A disciple in a list, or somebody who may become one. With `comCor`, a colour tells members from others. */
@Component({
  selector: 'app-discipulo',
  imports: [CartaoPessoaComponent],
  template: `
    @let pessoa = discipulo();
    <app-cartao-pessoa acoes [foto]="pessoa.urlFoto" [nome]="pessoa.nome" [idade]="pessoa.idade" (tocar)="tocar.emit()">
      <small [class]="comCor() ? (pessoa.isMembro ? 'membro' : 'outro') : ''">{{ pessoa.descArrolamento }}</small>
      <small>
        <strong>{{ pessoa.descClassificacao }}</strong>
      </small>
      @if (pessoa.situacao === 'A') {
        <i fim class="las la-hourglass-half la-md" role="img" aria-label="Aguardando aprovação"></i>
      } @else {
        <i fim class="las la-ellipsis-v acoes" aria-hidden="true"></i>
      }
    </app-cartao-pessoa>
  `,
  styles: `
    .membro {
      color: #17661a;
    }
    .outro {
      color: var(--ion-color-danger-shade);
    }
  `,
})
export class DiscipuloComponent {
  readonly discipulo = input.required<DiscipuladosModel>();
  readonly comCor = input(false, { transform: booleanAttribute });
  readonly tocar = output<void>();
}
