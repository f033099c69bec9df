import { ElementRef, inject } from '@angular/core';
import { DataTempStorageService, TipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { SemRegistro } from '@app/shared/infra/navegacao/paginas.component';

/**
 * The record that a screen is about: `DataTempStorageService.abrir(url, CULTO, culto)` opened the screen with it, or its area
 * has chosen it. It stays the same for as long as the page lives:
 *
 *     protected readonly culto = registroRecebido(CULTO, listaDeCultos.url);
 *     protected readonly pessoas = new ListaDaTela(() => this.service.obterPessoas(this.culto.codigo));
 *
 * `lista` is the address where a person chooses the record. A screen that is opened without one is never built: its list opens.
 * It is given up in the middle of its constructor: what has subscribed before this line is never unsubscribed.
 */
export function registroRecebido<T>(tipo: TipoDeRegistro<T>, lista: string): NonNullable<T> {
  const dados = inject(DataTempStorageService);
  const registro = dados.receber(tipo) ?? dados.lembrado(tipo) ?? dados.selecionado(tipo);
  if (!registro) {
    throw new SemRegistro(lista);
  }
  lembrarRegistro(tipo, registro);
  return registro;
}

/** Notes what a page is about, again at each entry: its area may have chosen another record while the page lay below others. */
export function lembrarRegistro<T>(tipo: TipoDeRegistro<T>, registro: NoInfer<T>): void {
  const dados = inject(DataTempStorageService);
  const lembrar = () => dados.lembrar(tipo, registro);
  lembrar();
  inject<ElementRef<Element>>(ElementRef).nativeElement.addEventListener('ionViewWillEnter', lembrar);
}
