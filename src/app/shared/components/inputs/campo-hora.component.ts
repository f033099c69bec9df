import { Component, ElementRef, forwardRef, inject, input, signal } from '@angular/core';
import { ControlValueAccessor, NG_VALIDATORS, NG_VALUE_ACCESSOR, ValidationErrors, Validator } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';

/** The control inside `app-hora-input`: the phone's own clock, which shows nothing but hours and minutes. */
@Component({
  selector: 'app-campo-hora',
  imports: [IonInput],
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CampoHoraComponent), multi: true },
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => CampoHoraComponent), multi: true },
  ],
  template: `
    <ion-input
      type="time"
      [attr.aria-label]="rotulo()"
      [disabled]="desabilitado()"
      [value]="hora()"
      (ionInput)="digitar($event.detail.value ?? '')"
    />
  `,
})
export class CampoHoraComponent implements ControlValueAccessor, Validator {
  readonly rotulo = input.required<string>();

  protected readonly desabilitado = signal(false);
  protected readonly hora = signal('');
  private readonly elemento = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private aoMudar: (hora: string) => void = () => undefined;

  writeValue(valor: string | null): void {
    this.hora.set(/\d{2}:\d{2}/.exec(valor ?? '')?.[0] ?? '');
  }

  registerOnChange(aoMudar: (hora: string) => void): void {
    this.aoMudar = aoMudar;
  }

  registerOnTouched(): void {
    // The form shows its errors on submit only.
  }

  setDisabledState(desabilitado: boolean): void {
    this.desabilitado.set(desabilitado);
  }

  /** Where only the hours or only the minutes are typed, as on a laptop, the browser gives the same as for an empty field. */
  validate(): ValidationErrors | null {
    const incompleto = this.elemento.querySelector('input')?.validity.badInput;
    return incompleto ? { mensagem: 'incompleto. Informe a hora e os minutos.' } : null;
  }

  protected digitar(hora: string): void {
    this.hora.set(hora);
    this.aoMudar(hora);
  }
}
