import { Component, input } from '@angular/core';
import { FolhaAjudaComponent } from '../../folha-ajuda/folha-ajuda.component';

export interface DadosHelp {
  titulo: string;
  subTitulo: string;
  texto: string;
}

@Component({
  selector: 'app-help-modal',
  imports: [FolhaAjudaComponent],
  template: `
    <app-folha-ajuda [titulo]="dados().titulo">
      <p>{{ dados().subTitulo }}</p>
      <p>{{ dados().texto }}</p>
    </app-folha-ajuda>
  `,
})
export class HelpModalComponent {
  readonly dados = input.required<DadosHelp>();
}
