import { inject, signal } from '@angular/core';
import { darLugar } from '@app/shared/infra/navegacao/dar-lugar';
import { DataTempStorageService, TipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

/**
 * The record that a screen is about: `DataTempStorageService.abrir(url, CULTO, culto)` opened the screen with it, or its
 * area has chosen it.
 *
 * Create it as a field, `culto = new RegistroDaTela(CULTO, listaDeCultos.url)`, and call `if (this.culto.entrar()) …`
 * in every `ionViewWillEnter`, because the same page may be opened again for another record.
 */
export class RegistroDaTela<T> {
  private readonly dados = inject(DataTempStorageService);
  private readonly darLugar = darLugar();
  private readonly escolhido = signal<T | undefined>(undefined);

  /** For the template: undefined until the screen was entered. */
  readonly atual = this.escolhido.asReadonly();

  /** `lista` is the address where a person chooses the record; a screen that was opened without one leads there. */
  constructor(
    private readonly tipo: TipoDeRegistro<T>,
    private readonly lista: string,
  ) {}

  /** For the actions of the screen, which can only be used once it has a record. */
  get registro(): NonNullable<T> {
    const registro = this.atual();
    if (!registro) {
      throw new Error('The screen was used before it had its record');
    }
    return registro;
  }

  /** True when the screen is now about another record: nothing of the former one may stay. */
  entrar(): boolean {
    const { dados, tipo } = this;
    const anterior = this.atual();
    const registro = dados.receber(tipo) ?? dados.lembrado(tipo) ?? dados.selecionado(tipo) ?? anterior;
    if (!registro) {
      void this.darLugar(this.lista);
      return false;
    }
    dados.lembrar(tipo, registro);
    this.escolhido.set(registro);
    return registro !== anterior;
  }
}
