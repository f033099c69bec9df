import { Component, effect, inject } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../shared/shared.module';
import { MuralRecadosService, Publicacao } from './mural-recados.service';

/**
 * The form for a message to everyone; the message board publishes it once the modal has closed. What is typed stays in the
 * service's draft, however the modal is closed.
 */
@Component({
  selector: 'app-modal-publicacao',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Publicação" de="para TODOS" (fechar)="fechar()" />
    <ion-content>
      <orv-form class="tela sem-perda" [formGroup]="form.formGroup">
        <app-input name="assunto" autocapitalize="sentences" label="Título" placeholder="Digite um título" />
        <app-text-area-input name="mensagem" label="Mensagem" placeholder="Digite sua mensagem" />
      </orv-form>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" class="btn-fill-titulo" (click)="publicar()">
        <i class="las la-bullhorn la-md mr-2" aria-hidden="true"></i>Publicar
      </ion-button>
    </ion-footer>
  `,
})
export class ModalPublicacaoComponent {
  readonly fechar = fecharModal<Publicacao>();

  private readonly rascunho = inject(MuralRecadosService).rascunho();
  private readonly toast = inject(ToastService);
  protected readonly form = new OrvFormGroup<Publicacao>({
    assunto: new InitControl(this.rascunho().assunto),
    mensagem: new InitControl(this.rascunho().mensagem),
  });

  constructor() {
    effect(() => this.rascunho.set(this.form.getFormValue()));
  }

  protected publicar(): void {
    const { assunto, mensagem } = this.form.getFormValue();
    if (!assunto || !mensagem) {
      void this.toast.error(assunto ? 'Mensagem é obrigatória.' : 'Título é obrigatório.');
      return;
    }
    this.fechar({ assunto, mensagem });
  }
}
