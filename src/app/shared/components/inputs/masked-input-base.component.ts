import { AfterViewInit, DestroyRef, Directive, inject, input, OnInit, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonInput } from '@ionic/angular/ion-input';
import { Maskito, MaskitoOptions, maskitoTransform } from '@maskito/core';
import { CampoComRotulo } from './campo';

/** What a mask may drop or add without changing the number: punctuation and the country's code. */
const PONTUACAO = /^\s*\+55|[\s()./-]/g;

/** An input whose control always holds the masked text, whether a person types it or the screen writes it bare. */
@Directive()
export abstract class MaskedInputBaseComponent extends CampoComRotulo<string | null> implements OnInit, AfterViewInit {
  /** Replaces the input's own mask; read only once, at the start. */
  readonly mask = input<MaskitoOptions>();

  protected readonly maskedInput = viewChild.required<IonInput>('maskedInput');
  protected readonly destroyRef = inject(DestroyRef);
  protected mascara!: MaskitoOptions;

  protected abstract configureDefaultMask(): MaskitoOptions;

  protected escolherMascara(): MaskitoOptions {
    return this.mask() ?? this.configureDefaultMask();
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.mascara = this.escolherMascara();
    this.mascarar(this.formValue);
    this.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((valor) => this.mascarar(valor));
  }

  async ngAfterViewInit(): Promise<void> {
    const elemento = await this.maskedInput().getInputElement();
    // The mask waits until somebody is about to type, because it cuts whatever does not fit it.
    const ligar = () => {
      const maskito = new Maskito(elemento, this.mascara);
      this.destroyRef.onDestroy(() => maskito.destroy());
    };
    elemento.addEventListener('focus', ligar, { once: true });
  }

  /**
   * Brings a value that the screen wrote, or that was typed, to the text of the mask. What the mask cannot hold
   * (two numbers in one field, a foreign one, a name) stays as it is: the next save must not cut it.
   */
  protected mascarar(valor: string | number | null | undefined): void {
    const texto = String(valor ?? '');
    const mascarado = maskitoTransform(texto, this.mascara);
    if (mascarado.replace(PONTUACAO, '') === texto.replace(PONTUACAO, '')) {
      this.escrever(mascarado);
    }
  }

  protected escrever(texto: string): void {
    if (texto !== (this.formValue ?? '')) {
      this.formValue = texto;
    }
  }
}
