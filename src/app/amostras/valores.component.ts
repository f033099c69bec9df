import { Component, signal, viewChild } from '@angular/core';
import { InitArray, InitControl, InitGroup } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import {
  ItemDeContribuicao,
  ValoresCategoriaComponent,
} from '@app/shared/components/valores-categoria/valores-categoria.component';
import { SharedModule } from '../shared/shared.module';

@Component({
  selector: 'app-amostra-valores',
  imports: [SharedModule],
  template: `
    <ion-content class="ion-padding">
      <orv-form [formGroup]="form.formGroup">
        <app-valores-categoria [categoriasDisponiveis]="categorias()" />
      </orv-form>
      <ion-button (click)="valores().limparValoresInformados()">Limpar</ion-button>
      <ion-button (click)="categorias.set([{ codCategoria: 3, descricao: 'Missões' }])">Trocar</ion-button>
    </ion-content>
  `,
})
export default class AmostraValoresComponent {
  protected readonly categorias = signal<ItemDeContribuicao[]>([
    { codCategoria: 1, descricao: 'Dízimo' },
    { codCategoria: 2, descricao: 'Oferta' },
  ]);
  protected readonly valores = viewChild.required(ValoresCategoriaComponent);
  protected readonly form = new OrvFormGroup({
    categoriaValores: new InitArray(
      ({ codCategoria, descricao, valor }: Partial<ItemDeContribuicao> = {}) =>
        new InitGroup({
          codCategoria: new InitControl(codCategoria),
          descricao: new InitControl(descricao),
          valor: new InitControl(valor),
        }),
    ),
  });
}
