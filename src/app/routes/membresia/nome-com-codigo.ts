import { Observable, tap } from 'rxjs';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { recusaFalha } from '@app/shared/infra/requisicoes/requisicoes';

/**
 * Saves a record in which a name stands for a code, as that of the spouse does. With an emptied name the code goes, too; with a
 * corrected one it stays.
 */
export function salvarNomeComCodigo<T extends object, R>(
  form: OrvFormGroup<T>,
  [nome, codigo]: [keyof T, keyof T],
  salvar: (registro: T) => Observable<R>,
): Observable<R> {
  const digitado = form.digitado();
  const esvaziou = nome in digitado && !String(digitado[nome] ?? '').trim();
  const semCodigo = (esvaziou ? { [codigo]: null } : {}) as Partial<T>;
  const salvo$ = salvar({ ...form.getFormValue(), ...semCodigo });
  return salvo$.pipe(
    recusaFalha(),
    tap(() => form.acertar(semCodigo)),
  );
}
