import { computed, Directive, input, signal } from '@angular/core';

/** Shows the picture named by `default` while `src` is empty, and when the picture of `src` can't be loaded. */
@Directive({
  selector: 'img[default]',
  host: {
    '[src]': 'endereco()',
    '[style.visibility]': 'semNenhuma() ? "hidden" : null',
    '(load)': 'semNenhuma.set(false)',
    '(error)': 'trocar()',
  },
})
export class ImagemPadraoDirective {
  readonly src = input<string | null>();
  readonly default = input.required<string>();

  protected readonly endereco = computed(() => {
    const src = this.src();
    return src && src !== this.falhou() ? src : this.default();
  });
  /** The `src` that could not be loaded: it is not tried again, but a new one is. */
  private readonly falhou = signal<string | null | undefined>(undefined);
  /** True when the default could not be loaded either: the browser's sign for a broken picture is then hidden. */
  protected readonly semNenhuma = signal(false);

  protected trocar(): void {
    this.semNenhuma.set(this.endereco() === this.default());
    this.falhou.set(this.src());
  }
}
