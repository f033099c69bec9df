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
  const registro = form.getFormValue();
  const vazio = () => !String(form.getValue(nome) ?? '').trim();
  if (!(nome in form.digitado()) || !vazio()) {
    return salvar(registro);
  }
  const semCodigo = { [codigo]: null } as Partial<T>;
  form.assentar({ [codigo]: registro[codigo] } as Partial<T>); // else one that was just chosen would stay in the form
  return salvar({ ...registro, ...semCodigo }).pipe(
    recusaFalha(),
    tap(() => vazio() && form.acertar(semCodigo)), // somebody may have been chosen meanwhile
  );
}
