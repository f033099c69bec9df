import { Component, computed, input } from '@angular/core';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { InputComponent } from '../inputs/input.component';
import { SelectInputComponent } from '../inputs/select-input.component';
import { TextAreaInputComponent } from '../inputs/text-area-input.component';

export type TipoDePergunta = 'texto' | 'numero' | 'selecao';

/**
 * One question of a questionnaire, in the group of its record; each screen translates its own codes into `tipo`:
 *
 *     <div [formGroup]="grupo">
 *       <app-pergunta [tipo]="..." name="descResposta" [label]="pergunta.descPergunta" [opcoes]="pergunta.selecao" />
 *
 * A question of an unknown kind shows nothing. A stored answer that is none of the options stays until another is chosen.
 */
@Component({
  selector: 'app-pergunta',
  imports: [InputComponent, SelectInputComponent, TextAreaInputComponent],
  template: `
    @switch (tipo()) {
      @case ('texto') {
        <app-text-area-input [name]="name()" [label]="label()" placeholder="Descreva aqui" />
      }
      @case ('numero') {
        <app-input type="number" decimal [name]="name()" [label]="label()" />
      }
      @case ('selecao') {
        <app-select-input [name]="name()" [label]="label()" [itens]="itens()" manterValor />
      }
    }
  `,
})
export class PerguntaComponent {
  readonly tipo = input.required<TipoDePergunta | undefined>();
  /** The control that holds the answer. */
  readonly name = input.required<string>();
  readonly label = input('');
  /** Texts separated by ";" as the service sends them, or a list whose codes are the answers. */
  readonly opcoes = input<string | SelectItemSelecao[] | null>();

  protected readonly itens = computed(() => {
    const opcoes = this.opcoes() || [];
    return typeof opcoes === 'string' ? opcoes.split(';').map((texto) => new SelectItemSelecao(texto, texto)) : opcoes;
  });
}
