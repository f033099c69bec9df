import { AfterViewInit, Component, inject, input, viewChild } from '@angular/core';
import { Validators } from '@angular/forms';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { TextAreaInputComponent } from '@app/shared/components/inputs/text-area-input.component';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../../../shared/shared.module';
import { ChamadaService, Encontro, RegistroReuniao } from './chamada.service';

/** The form for the report on a meeting, or for the reason why it did not take place. */
@Component({
  selector: 'app-modal-relato',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Registrar Relato" [de]="encontroSelecionado().descricaoCurta" (fechar)="fechar()" />
    <ion-content>
      <orv-form
        class="tela"
        [formGroup]="form.formGroup"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="salvar()"
      >
        <app-text-area-input name="reuniao" [placeholder]="espacoReservado()" />
        <ion-button type="submit" expand="block" class="btn-fill-titulo" [disabled]="gravacao.emCurso()">
          <i class="las la-check la-md mr-2" aria-hidden="true"></i>
          Salvar
        </ion-button>
      </orv-form>
    </ion-content>
  `,
})
export class ModalRelatoComponent implements AfterViewInit {
  readonly registros = input.required<RegistroReuniao>();
  readonly encontroSelecionado = input.required<Pick<Encontro, 'codigo' | 'descricaoCurta'>>();
  readonly espacoReservado = input.required<string>();
  readonly fechar = fecharModal();

  protected readonly form = new OrvFormGroup<{ reuniao: string }>({
    reuniao: new InitControl('', [Validators.required]),
  });
  protected readonly gravacao = new Gravacao();

  private readonly campo = viewChild.required(TextAreaInputComponent);
  private readonly service = inject(ChamadaService);
  private readonly toast = inject(ToastService);

  ngAfterViewInit(): void {
    this.campo().validationSummaryPropertyName = () => 'Relato'; // the field has no label
  }

  protected salvar(): void {
    const { reuniao } = this.form.getFormValue();
    const registro = { ...this.registros(), Codigo: this.encontroSelecionado().codigo, reuniao };
    this.gravacao.executar(this.service.salvarRelato(registro)).subscribe(() => {
      void this.toast.showSuccessMessage('Relato da reunião salvo com sucesso.');
      this.fechar();
    });
  }
}
