import { Component, input } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { ConfirmaInscricaoComponent } from '@app/shared/components/candidato/confirma-inscricao.component';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';
import { NovoParticipantePG } from './adicionar-participante.service';

interface RetornoConfirmaInscricao {
  enviarNotificacao: boolean;
  btnConfirmarRetorno: boolean;
}

/** Shows who the person is, and asks whether to tell them of their enrolment in the group. */
@Component({
  selector: 'app-modal-confirma-inscricao',
  imports: [ConfirmaInscricaoComponent, SharedModule],
  template: `
    @let pessoa = entidade();
    <app-confirma-inscricao
      [candidato]="pessoa"
      [neofito]="pessoa.isNeofito"
      (fechar)="fechar()"
      (inscrever)="confirmar(false)"
      (retornar)="confirmar(true)"
    >
      @if (pessoa.descPG) {
        <p outroGrupo>
          Já participa de outro grupo: <strong>{{ pessoa.descPG }}</strong>
        </p>
      }
      <orv-form class="sem-perda" [formGroup]="form.formGroup">
        <app-chave-input name="flagnotificarInscricao" [label]="'Notificar inscrição para ' + pessoa.nome" />
      </orv-form>
    </app-confirma-inscricao>
  `,
})
export class ModalConfirmaInscricaoComponent {
  readonly entidade = input.required<NovoParticipantePG>();
  readonly fechar = fecharModal<RetornoConfirmaInscricao>();

  protected readonly form = new OrvFormGroup<{ flagnotificarInscricao: boolean }>({
    flagnotificarInscricao: new InitControl(false),
  });

  protected confirmar(btnConfirmarRetorno: boolean): void {
    this.fechar({ btnConfirmarRetorno, enviarNotificacao: this.form.getFormValue().flagnotificarInscricao });
  }
}
