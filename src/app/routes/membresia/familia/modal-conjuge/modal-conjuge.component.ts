import { Component, inject, input } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../../shared/shared.module';
import { Familia, FamiliaService, PessoaEncontrada } from '../familia.service';
import { PesquisaPessoasComponent } from '../pesquisa-pessoas.component';

@Component({
  selector: 'app-modal-conjuge',
  imports: [SharedModule, PesquisaPessoasComponent],
  template: `
    <app-cabecalho-modal titulo="Pesquisar cônjuge" (fechar)="closeModal()" />
    <ion-content>
      <app-pesquisa-pessoas placeholder="Pesquisar" [pesquisar]="buscarConjuge" (escolhida)="closeModal($event)" />
    </ion-content>
  `,
})
export class ModalConjugeComponent {
  readonly familia = input.required<Familia>();
  readonly fechar = fecharModal<{ conjugeSelecionado?: PessoaEncontrada }>();

  private readonly service = inject(FamiliaService);

  protected readonly buscarConjuge = (texto: string) => this.service.buscarConjugue(this.familia().sexo, texto);

  protected closeModal(conjugeSelecionado?: PessoaEncontrada): void {
    this.fechar({ conjugeSelecionado });
  }
}
