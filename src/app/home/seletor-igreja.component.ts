import { Component, computed, input, model } from '@angular/core';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { Igreja } from '@app/routes/igrejas/igrejas.service';
import { EscolhaComponent } from '@app/shared/components/inputs/escolha.component';

/** A visitor's choice between the congregations of the church. */
@Component({
  selector: 'app-seletor-igreja',
  imports: [EscolhaComponent],
  template: `<app-escolha placeholder="Igreja" [itens]="itens()" [(valor)]="igrejaSelecionada" />`,
})
export class SeletorIgrejaComponent {
  readonly igrejas = input.required<Igreja[]>();
  readonly igrejaSelecionada = model<number>();

  protected readonly itens = computed(() =>
    this.igrejas().map((igreja) => new SelectItemSelecao('codigo', 'nome', igreja)),
  );
}
