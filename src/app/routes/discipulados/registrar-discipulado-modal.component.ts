import { Component, inject, input } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../shared/shared.module';
import { DiscipuladosModel, DiscipuladosService } from './discipulados.service';

/** Records a meeting with a disciple. */
@Component({
  selector: 'app-registrar-modal-discipulado',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Registrar discipulado" [de]="discipulo().nome" (fechar)="fechar(false)" />
    <ion-content>
      <orv-form class="tela" [formGroup]="form.formGroup" (orvSubmit)="registrar()">
        <app-date-input name="dataContato" label="Data Discipulado" />
        <app-text-area-input name="descricao" label="Descrição" />
        <div class="botoes">
          <ion-button (click)="fechar(false)">Cancelar</ion-button>
          <ion-button type="submit" class="btn-fill-titulo" [disabled]="gravacao.emCurso()">Registrar</ion-button>
        </div>
      </orv-form>
    </ion-content>
  `,
})
export class RegistrarDiscipuladoModalComponent {
  readonly discipulo = input.required<DiscipuladosModel>();
  readonly fechar = fecharModal<boolean>();

  protected readonly gravacao = new Gravacao();
  protected readonly form = new OrvFormGroup<{ dataContato?: string; descricao?: string }>({
    dataContato: new InitControl(undefined),
    descricao: new InitControl(undefined),
  });

  private readonly service = inject(DiscipuladosService);

  /** Empty fields are left out of what is sent. */
  protected registrar(): void {
    const { dataContato, descricao } = this.form.getFormValue();
    const registro = {
      ...this.discipulo(),
      CodPessoa: this.discipulo().codigo,
      dataContato: dataContato || undefined,
      descricao: descricao || undefined,
    };
    this.gravacao.executar(this.service.salvarRegistroDiscipulado(registro)).subscribe(() => this.fechar(true));
  }
}
