import { Component, inject, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { diaDoCampo, OrvDateService } from '@core/dates/orv-date.service';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { ChamadaService, NovoAgendamento } from './chamada.service';

@Component({
  selector: 'app-modal-novo-agendamento',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Novo Agendamento" (fechar)="fechar({ atualizarLista: false })" />
    <ion-content>
      <orv-form
        class="tela"
        [formGroup]="form.formGroup"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="salvar()"
      >
        <app-date-input name="data" label="Data Encontro" [min]="hoje" />
        <app-hora-input name="hora" label="Horário Inicial" />
        <app-input
          name="descricao"
          autocapitalize="sentences"
          label="Título do encontro"
          placeholder="Título do encontro"
        />
        <ion-button type="submit" expand="block" class="btn-fill-titulo" [disabled]="gravacao.emCurso()">
          <i class="las la-check la-md mr-2" aria-hidden="true"></i>
          Enviar notificação
        </ion-button>
      </orv-form>
    </ion-content>
  `,
})
export class ModalNovoAgendamentoComponent {
  readonly codMinisterio = input.required<number>();
  readonly fechar = fecharModal<{ atualizarLista: boolean }>();

  protected readonly hoje = diaDoCampo(inject(OrvDateService).hoje);
  protected readonly form = new OrvFormGroup<Omit<NovoAgendamento, 'codMinisterio'>>({
    data: new InitControl(this.hoje, [Validators.required]),
    hora: new InitControl('', [Validators.required]),
    descricao: new InitControl('', [Validators.required]),
  });
  protected readonly gravacao = new Gravacao();

  private readonly service = inject(ChamadaService);
  private readonly toast = inject(ToastService);

  protected salvar(): void {
    const { data, hora, descricao } = this.form.getFormValue();
    const agendamento = { codMinisterio: this.codMinisterio(), data, hora, descricao };
    this.gravacao.executar(this.service.salvarAgendamento(agendamento)).subscribe(() => {
      void this.toast.showSuccessMessage('Agendamento registrado com sucesso.');
      this.fechar({ atualizarLista: true });
    });
  }
}
