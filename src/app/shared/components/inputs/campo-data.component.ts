import { Component, computed, forwardRef, inject, input, signal } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import dayjs from 'dayjs';
import { diaDoCampo, diaPorExtenso } from '@core/dates/orv-date.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';

/** The control inside `app-date-input`: shows the day and opens the picker. Its value is always "yyyy-MM-dd". */
@Component({
  selector: 'app-campo-data',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CampoDataComponent), multi: true }],
  template: `
    <button
      type="button"
      class="campo-data"
      [disabled]="desabilitado()"
      [attr.aria-label]="rotulo() + ': ' + (texto() || 'não informada, ' + modelo())"
      (click)="escolher()"
    >
      <span [class.vazio]="!texto()">{{ texto() || modelo() }}</span>
      <i class="las la-calendar la-md" aria-hidden="true"></i>
    </button>
  `,
})
export class CampoDataComponent implements ControlValueAccessor {
  readonly rotulo = input('Data');
  readonly min = input<string>();
  readonly max = input<string>();
  /** The picker of an empty birth date opens this many years ago, to spare people turning the wheel so far. */
  readonly idade = input(0);
  readonly mesEAno = input(false);

  protected readonly desabilitado = signal(false);
  protected readonly modelo = computed(() => (this.mesEAno() ? 'MM/AAAA' : 'DD/MM/AAAA'));
  protected readonly texto = computed(() => diaPorExtenso(this.dia(), this.mesEAno()));

  private readonly dialogo = inject(DialogoService);
  private readonly dia = signal('');
  private aoMudar: (dia: string) => void = () => undefined;

  writeValue(valor: Date | string | null): void {
    this.dia.set(diaDoCampo(valor));
  }

  registerOnChange(aoMudar: (dia: string) => void): void {
    this.aoMudar = aoMudar;
  }

  registerOnTouched(): void {
    // The form shows its errors on submit only.
  }

  setDisabledState(desabilitado: boolean): void {
    this.desabilitado.set(desabilitado);
  }

  protected async escolher(): Promise<void> {
    const { SeletorDeDataComponent } = await import('./seletor-de-data.component');
    const inicio = this.idade() ? dayjs().subtract(this.idade(), 'year').format('YYYY-MM-DD') : '';
    const dia = this.texto() === this.dia() ? inicio : this.dia(); // empty, or no date
    const dados = { dia, min: this.min(), max: this.max(), mesEAno: this.mesEAno() };
    const escolhido = await this.dialogo.modal(SeletorDeDataComponent, dados, 'conteudo');
    if (escolhido) {
      this.dia.set(escolhido);
      this.aoMudar(escolhido);
    }
  }
}
