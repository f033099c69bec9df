import { ChangeDetectorRef, ElementRef, inject } from '@angular/core';
import { darLugar } from '@app/shared/infra/navegacao/dar-lugar';
import { DataTempStorageService, TipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';

/**
 * The record that a screen is about: `DataTempStorageService.abrir(url, CULTO, culto)` opened the screen with it, or its area
 * has chosen it. It stays the same for as long as the page lives:
 *
 *     protected readonly culto = registroRecebido(CULTO, listaDeCultos.url);
 *     protected readonly pessoas = new ListaDaTela(() => this.service.obterPessoas(this.culto().codigo));
 *
 * `lista` is the address where a person chooses the record. A screen that was opened without one gives way to it: it is
 * constructed, but neither drawn nor entered. So ask for the record where it is needed, as above, not in the constructor itself.
 */
export function registroRecebido<T>(tipo: TipoDeRegistro<T>, lista: string): () => NonNullable<T> {
  const dados = inject(DataTempStorageService);
  const registro = dados.receber(tipo) ?? dados.lembrado(tipo) ?? dados.selecionado(tipo);
  if (registro) {
    lembrarRegistro(tipo, registro);
  } else {
    cederLugar(lista);
  }
  return () => {
    if (!registro) {
      throw new Error('This screen was opened without its record');
    }
    return registro;
  };
}

/** Notes what a page is about, again at each entry: its area may have chosen another record while the page lay below others. */
export function lembrarRegistro<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T>): void {
  const dados = inject(DataTempStorageService);
  const lembrar = () => dados.lembrar(tipo, registro);
  lembrar();
  inject<ElementRef<Element>>(ElementRef).nativeElement.addEventListener('ionViewWillEnter', lembrar);
}

/** The screen itself is told nothing, because Ionic's listeners come after these. */
function cederLugar(lista: string): void {
  const dar = darLugar();
  const { nativeElement } = inject<ElementRef<Element>>(ElementRef);
  inject(ChangeDetectorRef).detach();
  nativeElement.addEventListener('ionViewWillEnter', () => void dar(lista));
  for (const aviso of ['ionViewWillEnter', 'ionViewDidEnter', 'ionViewWillLeave', 'ionViewDidLeave']) {
    nativeElement.addEventListener(aviso, (evento) => evento.stopImmediatePropagation());
  }
}
