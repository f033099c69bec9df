import { Injectable } from '@angular/core';
import { AbstractControl, ValidationErrors, ValidatorFn } from '@angular/forms';

@Injectable({ providedIn: 'root' })
export class ValidationService {
  /** The control must hold a value while the condition, read at each validation, is true. */
  requiredIf(condicao: () => boolean): ValidatorFn {
    return ({ value }: AbstractControl): ValidationErrors | null =>
      condicao() && (value === null || value === undefined || value === '') ? { required: true } : null;
  }

  /** Fails with the message when the two controls hold different values. */
  validarCorrespondencia(nomeA: string, nomeB: string, mensagem: string): ValidatorFn {
    return (grupo: AbstractControl): ValidationErrors | null => {
      const [a, b] = [grupo.get([nomeA]), grupo.get([nomeB])];
      return a && b && a.value !== b.value ? { mensagem } : null;
    };
  }
}
