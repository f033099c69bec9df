import { Component, inject, input, OnInit, output } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { ValidationService } from '@core/forms/validation.service';
import { Observable } from 'rxjs';
import { Pendencias } from '@app/shared/entidades/pendencias';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { SharedModule } from '../shared.module';

/**
 * The text field and the button of a note. The modal around it sends the note:
 * `<app-recado [enviando]="gravacao.emCurso()" (publicar)="publicar($event)" />`.
 */
@Component({
  selector: 'app-recado',
  imports: [SharedModule],
  template: `
    <orv-form
      class="tela"
      [formGroup]="form.formGroup"
      [showValidationSummaryForControlErrors]="true"
      (orvSubmit)="conferir()"
    >
      <app-text-area-input name="mensagem" label="Recado" />
      <ion-button type="submit" expand="block" class="btn-fill-titulo" [disabled]="enviando()">
        <i class="las la-check la-md mr-2" aria-hidden="true"></i>
        Publicar Recado
      </ion-button>
    </orv-form>
  `,
})
export class RecadoComponent implements OnInit {
  readonly enviando = input.required<boolean>();
  /** The toast for a note without text. If it is not set, the form lists the error and marks the field as required. */
  readonly semTexto = input<string>();
  /** With it the note begins with the number of waiting enrolments, unless something was typed before they arrive. */
  readonly pendencias = input<Observable<Pendencias | null>>();
  readonly publicar = output<string>();

  protected readonly form = new OrvFormGroup<{ mensagem: string }>({
    mensagem: new InitControl('', [inject(ValidationService).requiredIf(() => !this.semTexto())]),
  });

  private readonly toast = inject(ToastService);

  ngOnInit(): void {
    this.pendencias()?.subscribe({
      next: (pendencias) => {
        if (pendencias && !this.form.getFormValue().mensagem) {
          const { quantidadeAguardandoLiberacao, diasAguardando } = pendencias;
          this.form.updateFormGroup({
            mensagem: `${quantidadeAguardandoLiberacao ?? 0} pessoa(s) Aguardando Liberação, sendo que a primeira inscrição está ${diasAguardando ?? 0}  dia(s) aguardando.`,
          });
        }
      },
      error: () => undefined, // the leader writes the notice without it
    });
  }

  protected conferir(): void {
    const { mensagem } = this.form.getFormValue();
    const semTexto = this.semTexto();
    if (semTexto && !mensagem) {
      void this.toast.error(semTexto);
      return;
    }
    this.publicar.emit(mensagem);
  }
}
