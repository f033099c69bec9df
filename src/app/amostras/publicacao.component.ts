import { Component, inject, signal } from '@angular/core';
import { ModalAcoesComponent } from '../routes/comunicacoes/modal-acoes.component';
import { PublicacaoMural } from '../routes/comunicacoes/mural-recados.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../shared/shared.module';

@Component({
  selector: 'app-amostra-publicacao',
  imports: [SharedModule],
  template: `
    <ion-content>
      <ion-button (click)="abrir('Minha', true)">Minha</ion-button>
      <ion-button (click)="abrir('Alheia', false)">Alheia</ion-button>
      <output>{{ excluida() }}</output>
    </ion-content>
  `,
})
export default class AmostraPublicacaoComponent {
  protected readonly excluida = signal('');
  private readonly dialogo = inject(DialogoService);

  protected async abrir(publicacaoAssunto: string, publicacaoExcluir: boolean): Promise<void> {
    const publicacao = { publicacaoAssunto, publicacaoExcluir } as PublicacaoMural;
    const resultado = await this.dialogo.modal(ModalAcoesComponent, { publicacao }, 'meia');
    if (resultado?.excluirPublicacao) {
      this.excluida.set(`Excluir: ${resultado.publicacao.publicacaoAssunto}`);
    }
  }
}
