import { Component, computed, effect, input, model } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { Igreja } from '@app/routes/igrejas/igrejas.service';
import { SharedModule } from '../shared/shared.module';

/** A visitor's choice between the congregations of the church. */
@Component({
  selector: 'app-seletor-igreja',
  imports: [SharedModule],
  template: `
    <orv-form [formGroup]="form.formGroup">
      <app-select-input
        soMostra
        name="igrejaSelecionada"
        placeholder="Igreja"
        [itens]="igrejasItens()"
        (botaoOk)="igrejaSelecionada.set($any($event))"
      />
    </orv-form>
  `,
})
export class SeletorIgrejaComponent {
  readonly igrejas = input.required<Igreja[]>();
  readonly igrejaSelecionada = model<number>();

  protected readonly form = new OrvFormGroup({ igrejaSelecionada: new InitControl() });
  protected readonly igrejasItens = computed(() =>
    this.igrejas().map((igreja) => new SelectItemSelecao('codigo', 'nome', igreja)),
  );

  constructor() {
    effect(() => this.form.updateFormGroup({ igrejaSelecionada: this.igrejaSelecionada() }));
  }
}
