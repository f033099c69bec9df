import { Component, computed, effect, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { ValorInputComponent } from '@app/shared/components/inputs/valor-input.component';
import { PerguntaComponent, TipoDePergunta } from '@app/shared/components/pergunta/pergunta.component';
import { Passo } from '../passo';

/** A typed field of a step: it shows what stands in its row, and writes into it. */
@Component({
  selector: 'app-campo-da-linha',
  imports: [PerguntaComponent, ReactiveFormsModule, ValorInputComponent],
  template: `
    <div [formGroup]="grupo()">
      @if (tipo(); as tipo) {
        <app-pergunta [tipo]="tipo" [name]="campo()" [label]="label()" [opcoes]="opcoes()" />
      } @else {
        <app-valor-input [name]="campo()" [label]="label()" />
      }
    </div>
  `,
})
export class CampoDaLinhaComponent<T extends object> {
  readonly passo = input.required<Passo<T>>();
  readonly linha = input.required<T>();
  readonly campo = input.required<keyof T & string>();
  /** Without it, the field takes an amount. */
  readonly tipo = input<TipoDePergunta>();
  readonly label = input('');
  readonly opcoes = input<string | SelectItemSelecao[] | null>();

  private readonly escrito = new FormControl<unknown>(null);
  protected readonly grupo = computed(() => new FormGroup({ [this.campo()]: this.escrito }));

  constructor() {
    effect(() => {
      const resposta = this.linha()[this.campo()];
      if (resposta !== this.escrito.value) {
        this.escrito.setValue(resposta);
      }
    });
    this.escrito.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((resposta) => this.passo().mudar(this.linha(), { [this.campo()]: resposta } as Partial<T>));
  }
}
