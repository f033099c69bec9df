import { Observable } from 'rxjs';
import { ListaDaTela } from '@app/shared/edicao/lista-da-tela';
import { RegistroDaTela } from '@app/shared/edicao/registro-da-tela';
import { features_ministerio as features } from '@app/shared/infra/features/ministerio';
import { Ministerio, MINISTERIO } from './registros';

/**
 * The chosen ministry, and a list about it that comes in one answer. Call `entrar()` in every `ionViewWillEnter`:
 * another ministry may have been chosen, and the list may have changed.
 */
export class ListaDoMinisterio<T> extends ListaDaTela<T, [ministerio: Ministerio]> {
  private readonly ministerio = new RegistroDaTela(MINISTERIO, features.participacoes.url);

  constructor(perguntar: (ministerio: Ministerio) => Observable<T[]>) {
    super(perguntar);
  }

  /** The chosen ministry; undefined until the screen is entered for the first time. */
  get min() {
    return this.ministerio.atual();
  }

  entrar(): void {
    this.ministerio.entrar();
    if (this.min) {
      this.ler(this.min);
    }
  }
}
