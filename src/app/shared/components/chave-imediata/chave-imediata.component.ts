import {
  afterRenderEffect,
  booleanAttribute,
  Component,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { Platform } from '@ionic/angular/platform';

/**
 * A switch that writes at once. It shows what the record says, and what the person chose only while that is being
 * written: after a refusal or a failure it springs back by itself. `mudou` fires only when a person presses it.
 *
 *     <app-chave-imediata
 *       [label]="'Presença de ' + linha.nome"
 *       [ligada]="linha.presenca"
 *       [gravando]="gravacao.emCurso(linha.codigo)"
 *       (mudou)="registrar(linha, $event)"
 *     />
 *
 * `registrar` writes with `gravacao.executar(pedido$, linha.codigo)` and, on success, sets `linha.presenca`. It also marks rows
 * that are saved together later: `gravando` is then true while nothing can be marked.
 */
@Component({
  selector: 'app-chave-imediata',
  imports: [IonToggle],
  template: `
    <ion-toggle
      color="success"
      [disabled]="travada()"
      [attr.aria-label]="label()"
      [class.iosToggle]="isIos"
      (ionChange)="virar($event.detail.checked)"
    />
  `,
  styles: `
    /* In a line of text it would stand too high. */
    ion-toggle {
      display: block;
    }
  `,
})
export class ChaveImediataComponent {
  /** Names the switch for those who don't see the row. */
  readonly label = input.required<string>();
  readonly ligada = input.required<boolean, unknown>({ transform: (valor) => valor === true });
  readonly gravando = input.required<boolean>();
  readonly travada = input(false, { transform: booleanAttribute });
  readonly mudou = output<boolean>();

  protected readonly isIos = inject(Platform).is('ios');
  private readonly chave = viewChild.required<unknown, ElementRef<HTMLIonToggleElement>>(IonToggle, {
    read: ElementRef,
  });
  private readonly toques = signal(0);
  private escolhida?: boolean;

  constructor() {
    // The element turns by itself when it is pressed, so it is set after each press, not only when a value changes.
    afterRenderEffect(() => {
      this.toques();
      if (!this.gravando()) {
        this.escolhida = undefined;
      }
      this.chave().nativeElement.checked = this.escolhida ?? this.ligada();
    });
  }

  protected virar(ligada: boolean): void {
    this.toques.update((toques) => toques + 1);
    if (!this.gravando()) {
      this.escolhida ??= ligada; // the second press of a double tap comes before `gravando` does
    }
    // A second press during the write is reported too, so that `Gravacao` can say that the first has not ended.
    if (this.escolhida !== undefined) {
      this.mudou.emit(ligada);
    }
  }
}
