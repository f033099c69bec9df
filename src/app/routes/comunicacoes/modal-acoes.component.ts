import { Component, inject, input } from '@angular/core';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../shared/shared.module';
import { PublicacaoMural } from './mural-recados.service';

/**
 * What the person may do with a publication; the screen that opens the modal carries it out. No screen opens it now:
 * the message board offers the same in an action sheet.
 */
@Component({
  selector: 'app-modal-acoes',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal semBotao titulo="Ações" [de]="publicacao().publicacaoAssunto" />
    <ion-content>
      <div class="tela">
        @if (publicacao().publicacaoExcluir) {
          <button type="button" class="linha" (click)="alertConfirmaExclusao()">
            <i class="las la-trash la-md" aria-hidden="true"></i>
            <span class="linha-texto">Excluir publicação</span>
          </button>
        } @else {
          <p>Nenhuma ação para ser realizada.</p>
        }
      </div>
    </ion-content>
  `,
  styles: `
    p {
      color: var(--ion-color-danger-shade);
      text-align: center;
    }
  `,
})
export class ModalAcoesComponent {
  readonly publicacao = input.required<PublicacaoMural>();
  readonly fechar = fecharModal<{ excluirPublicacao: true; publicacao: PublicacaoMural }>();

  private readonly dialogo = inject(DialogoService);

  protected async alertConfirmaExclusao(): Promise<void> {
    if (await this.dialogo.confirmar('Confirma a exclusão dessa publicação?')) {
      this.fechar({ excluirPublicacao: true, publicacao: this.publicacao() });
    }
  }
}
