import { FormGroup } from '@angular/forms';
import { nomeNoResumo } from './orv-base-input';

/** Names each field in which somebody has typed what can't be right, such as half a telephone number, and says why. */
export function malPreenchidos({ controls }: FormGroup): string[] {
  return Object.entries(controls)
    .filter(([, { dirty, errors }]) => dirty && errors?.['mensagem'])
    .map(([campo, controle]) => `${nomeNoResumo(controle, campo)}: ${controle.errors?.['mensagem']}`);
}
