import { AfterViewInit, DestroyRef, Directive, inject, OnInit, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonInput } from '@ionic/angular/ion-input';
import { Maskito, MaskitoOptions, maskitoTransform } from '@maskito/core';
import { CampoComRotulo } from './campo';

const PONTUACAO = /[\s()./-]/g;

/** An input whose control always holds the masked text, whether a person types it or the screen writes it bare. */
@Directive()
export abstract class MaskedInputBaseComponent extends CampoComRotulo<string | null> implements OnInit, AfterViewInit {
  protected readonly maskedInput = viewChild.required<IonInput>('maskedInput');
  protected readonly destroyRef = inject(DestroyRef);
  protected mask!: MaskitoOptions;

  protected abstract configureDefaultMask(): MaskitoOptions;

  override ngOnInit(): void {
    super.ngOnInit();
    this.mask = this.configureDefaultMask();
    this.mascarar(this.formValue);
    this.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((valor) => this.mascarar(valor));
  }

  async ngAfterViewInit(): Promise<void> {
    const maskito = new Maskito(await this.maskedInput().getInputElement(), this.mask);
    this.destroyRef.onDestroy(() => maskito.destroy());
  }

  /**
   * Brings a value that the screen wrote, or that was typed, to the text of the mask. What the mask cannot hold
   * (two numbers in one field, a foreign one, a name) stays as it is: the next save must not cut it.
   */
  protected mascarar(valor: string | number | null | undefined): void {
    const texto = String(valor ?? '');
    const mascarado = maskitoTransform(texto, this.mask);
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
