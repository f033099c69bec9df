import { AfterViewInit, DestroyRef, Directive, inject, input, OnInit, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonInput } from '@ionic/angular/ion-input';
import { Maskito, maskitoTransform } from '@maskito/core';
import { filter } from 'rxjs';
import { colarMudanca } from '@core/masks/composicao';
import { MascaraDeNumero } from '@core/masks/documentos';
import { CampoComRotulo } from './campo';

/** An input whose control holds the masked text, whether a person types a number or the screen writes it bare. */
@Directive()
export abstract class MaskedInputBaseComponent extends CampoComRotulo<string | null> implements OnInit, AfterViewInit {
  /** Replaces the input's own mask; read only once, at the start. */
  readonly mask = input<MascaraDeNumero>();

  protected readonly maskedInput = viewChild.required<IonInput>('maskedInput');
  protected readonly destroyRef = inject(DestroyRef);
  protected mascara!: MascaraDeNumero;
  /** What the field held before its keyboard began to compose a text. Until its end nobody may write into the field. */
  private antesDeCompor?: string;

  protected abstract configureDefaultMask(): MascaraDeNumero;

  protected escolherMascara(): MascaraDeNumero {
    return this.mask() ?? this.configureDefaultMask();
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.mascara = this.escolherMascara();
    this.mascarar(this.formValue);
    const completos$ = this.valueChanges.pipe(filter(() => this.antesDeCompor === undefined));
    completos$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((valor) => this.mascarar(valor));
  }

  async ngAfterViewInit(): Promise<void> {
    const elemento = await this.maskedInput().getInputElement();
    // The mask listens also while the field is read-only: it would write later what was typed, and undo with Ctrl+Z.
    const ignorar = (evento: Event) => elemento.readOnly && evento.stopImmediatePropagation();
    elemento.addEventListener('beforeinput', ignorar);
    elemento.addEventListener('keydown', (tecla) => (tecla.ctrlKey || tecla.metaKey) && ignorar(tecla));
    elemento.addEventListener('compositionupdate', () => (this.antesDeCompor ??= elemento.value));
    const terminar = () => {
      const antes = this.antesDeCompor;
      this.antesDeCompor = undefined;
      if (antes !== undefined && antes !== elemento.value) {
        colarMudanca(elemento, antes);
      }
    };
    elemento.addEventListener('compositionend', terminar);
    elemento.addEventListener('change', terminar); // the Enter key may send a form before the composition ends
    // The mask waits until somebody is about to type, because it cuts whatever does not fit it.
    const ligar = () => {
      const maskito = new Maskito(elemento, this.mascara);
      this.destroyRef.onDestroy(() => maskito.destroy());
    };
    elemento.addEventListener('focus', ligar, { once: true });
  }

  /**
   * Brings a whole number that the screen wrote to the text of the mask. Anything else (a number without its area code,
   * two numbers in one field, a name) stays as the service keeps it: the next save must not make another number of it.
   */
  protected mascarar(valor: string | number | null | undefined): void {
    const texto = String(valor ?? '');
    if (this.mascara.completo?.test(texto)) {
      this.escrever(maskitoTransform(texto, this.mascara));
    }
  }

  protected escrever(texto: string): void {
    if (texto !== (this.formValue ?? '')) {
      this.formValue = texto;
    }
  }
}
