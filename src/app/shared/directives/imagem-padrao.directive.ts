import { computed, Directive, input, signal } from '@angular/core';

/** Shows the picture named by `default` while there is no other address, and when the other one fails. */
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
  /** The address that failed: a new one gets its own attempt, and a default that fails too is not asked again. */
  private readonly falhou = signal<string | null | undefined>(undefined);
  /** Without a connection the default may fail as well: nothing looks better than the browser's broken picture. */
  protected readonly semNenhuma = signal(false);

  protected trocar(): void {
    this.semNenhuma.set(this.endereco() === this.default());
    this.falhou.set(this.src());
  }
}
