import { Directive, forwardRef, input } from '@angular/core';
import { AbstractControl, FormControl, NG_VALIDATORS, ValidationErrors, Validator, Validators } from '@angular/forms';
import { DE_FORA, soDigitos, UM_DIGITO_A_MAIS } from '@core/masks/documentos';
import { convertToNumberCurrency } from '@core/masks/valor';

const provedor = (classe: () => unknown) => ({
  provide: NG_VALIDATORS,
  useExisting: forwardRef(classe as () => never),
  multi: true,
});

const vazio = ({ value }: AbstractControl) => value === null || value === undefined || value === '';

function digitosConferem(digitos: string, tamanho: number, pesoMaximo: number): boolean {
  if (digitos.length !== tamanho || /^(\d)\1+$/.test(digitos)) {
    return false;
  }
  return [tamanho - 2, tamanho - 1].every((posicao) => {
    let peso = 1;
    const soma = [...digitos.slice(0, posicao)].reduceRight((total, digito) => {
      peso = peso === pesoMaximo ? 2 : peso + 1;
      return total + Number(digito) * peso;
    }, 0);
    const resto = soma % 11;
    return Number(digitos[posicao]) === (resto < 2 ? 0 : 11 - resto);
  });
}

export const cpfValido = (texto: string) => digitosConferem(soDigitos(texto), 11, 11);
export const cnpjValido = (texto: string) => digitosConferem(soDigitos(texto), 14, 9);

@Directive({
  selector: '[orvInputCpfCnpjValidation]',
  providers: [provedor(() => OrvInputCpfCnpjValidation)],
})
export class OrvInputCpfCnpjValidation implements Validator {
  readonly orvInputCpfCnpjValidation = input('cpfcnpj');

  validate(controle: AbstractControl): ValidationErrors | null {
    const aceitaCnpj = this.orvInputCpfCnpjValidation() === 'cpfcnpj';
    const valido = vazio(controle) || cpfValido(controle.value) || (aceitaCnpj && cnpjValido(controle.value));
    return valido ? null : { mensagem: `${aceitaCnpj ? 'CPF ou CNPJ' : 'CPF'} inválido.` };
  }
}

@Directive({
  selector: '[orvInputTelefoneValidation]',
  providers: [provedor(() => OrvInputTelefoneValidation)],
})
export class OrvInputTelefoneValidation implements Validator {
  readonly orvInputTelefoneValidation = input('telefonegenerico');

  /**
   * Checks only what was typed here: an unusual number that the service already holds must not keep the rest of the form
   * from being saved. Numbers from abroad are longer than those of this country.
   */
  validate(controle: AbstractControl): ValidationErrors | null {
    const digitos = soDigitos(controle.value);
    if (vazio(controle) || controle.pristine) {
      return null;
    }
    if (UM_DIGITO_A_MAIS.test(digitos) && !DE_FORA.test(controle.value)) {
      return { mensagem: 'telefone com um dígito a mais.' };
    }
    return digitos.length < 10 ? { mensagem: 'telefone incompleto. Informe o DDD e o número.' } : null;
  }
}

@Directive({
  selector: '[orvInputEmailValidation]',
  providers: [provedor(() => OrvInputEmailValidation)],
})
export class OrvInputEmailValidation implements Validator {
  readonly orvInputEmailValidation = input('email');

  /** Like a telephone number, it is checked only if it was typed here. */
  validate({ pristine, value }: AbstractControl): ValidationErrors | null {
    const valido = pristine || !Validators.email(new FormControl(String(value ?? '').trim()));
    return valido ? null : { mensagem: 'e-mail inválido.' };
  }
}

@Directive({
  selector: '[orvInputNumeroValidation]',
  providers: [provedor(() => OrvInputNumeroValidation)],
})
export class OrvInputNumeroValidation implements Validator {
  validate(controle: AbstractControl): ValidationErrors | null {
    const temNumero = typeof controle.value === 'number' || /\d/.test(controle.value ?? '');
    return vazio(controle) || (temNumero && Number.isFinite(convertToNumberCurrency(controle.value)))
      ? null
      : { mensagem: 'valor inválido.' };
  }
}
