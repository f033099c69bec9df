import { Observable } from 'rxjs';
import { ListaDaTela } from '@app/shared/edicao/lista-da-tela';
import { RegistroDaTela } from '@app/shared/edicao/registro-da-tela';
import { features_ministerio as features } from '@app/shared/infra/features/ministerio';
import { Ministerio, MINISTERIO } from './registros';

/**
 * The chosen ministry, and a list that is read whole for it. Every `ionViewWillEnter` calls `entrar()`: the ministry may
 * be another one, and its list may have changed on the screens between.
 */
export class ListaDoMinisterio<T> extends ListaDaTela<T, [ministerio: Ministerio]> {
  private readonly ministerio = new RegistroDaTela(MINISTERIO, features.participacoes.url);

  constructor(perguntar: (ministerio: Ministerio) => Observable<T[]>) {
    super(perguntar);
  }

  /** For the template: nothing before the first entry. */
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
