import { Component, inject, input } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { RecadoComponent } from '@app/shared/envio-notificacao/recado.component';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { KidsCriancaNaSala } from '../entidades/kids-crianca';
import { KidsService } from '../kids.service';

/** A message to the guardian who brought a child. */
@Component({
  selector: 'app-modal-enviar-mensagem-responsavel',
  imports: [RecadoComponent, SharedModule],
  template: `
    <app-cabecalho-modal titulo="Enviar mensagem" (fechar)="fechar({ recarregarLista: false })" />
    <ion-content>
      <app-recado
        rotulo=""
        dica="Escreva sua mensagem"
        botao="Enviar"
        semTexto="A mensagem é obrigatória"
        [enviando]="gravacao.emCurso()"
        (publicar)="enviarMensagem($event)"
      >
        <p>
          Para o responsável por <strong>{{ participante().nome }}</strong>
        </p>
      </app-recado>
    </ion-content>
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

  private readonly kids = inject(KidsService);
  private readonly toast = inject(ToastService);

  protected enviarMensagem(mensagemOcorrencia: string): void {
    const { codKidsCheckin, codPessoaResponsavelCheckin } = this.participante();
    const mensagem = { mensagemOcorrencia, codKidsCheckin, codPessoaResponsavelCheckin };
    this.gravacao.executar(this.kids.enviarNotificacaoResponsavel(mensagem)).subscribe((resposta) => {
      this.toast.resposta(resposta);
      this.fechar({ recarregarLista: true });
    });
  }
}
