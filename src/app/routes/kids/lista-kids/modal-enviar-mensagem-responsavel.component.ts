import { Component, inject, input } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { KidsCriancaNaSala } from '../entidades/kids-crianca';
import { KidsService } from '../kids.service';

/** A message to the guardian who brought a child. */
@Component({
  selector: 'app-modal-enviar-mensagem-responsavel',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Enviar mensagem" (fechar)="fechar({ recarregarLista: false })" />
    <ion-content>
      <orv-form class="tela" [formGroup]="form.formGroup">
        <p>
          Para o responsável por <strong>{{ participante().nome }}</strong>
        </p>
        <app-text-area-input name="mensagem" placeholder="Escreva sua mensagem" />
      </orv-form>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" class="btn-fill-titulo" [disabled]="gravacao.emCurso()" (click)="enviarMensagem()">
        <i class="las la-check mr-2" aria-hidden="true"></i>Enviar
      </ion-button>
    </ion-footer>
  `,
  styles: `
    p {
      margin: 0 0 var(--espaco-p);
      overflow-wrap: anywhere;
    }
  `,
})
export class ModalEnviarMensagemResponsavelComponent {
  readonly participante = input.required<KidsCriancaNaSala>();
  readonly fechar = fecharModal<{ recarregarLista: boolean }>();

  protected readonly gravacao = new Gravacao();
  protected readonly form = new OrvFormGroup<{ mensagem: string }>({ mensagem: new InitControl('') });

  private readonly kids = inject(KidsService);
  private readonly toast = inject(ToastService);

  protected enviarMensagem(): void {
    const { mensagem: mensagemOcorrencia } = this.form.getFormValue();
    if (!mensagemOcorrencia) {
      void this.toast.error('A mensagem é obrigatória');
      return;
    }
    const { codKidsCheckin, codPessoaResponsavelCheckin } = this.participante();
    const mensagem = { mensagemOcorrencia, codKidsCheckin, codPessoaResponsavelCheckin };
    this.gravacao.executar(this.kids.enviarNotificacaoResponsavel(mensagem)).subscribe((resposta) => {
      this.toast.resposta(resposta);
      this.fechar({ recarregarLista: true });
    });
  }
}
