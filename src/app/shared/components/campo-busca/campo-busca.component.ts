import {
  afterNextRender,
  Component,
  effect,
  ElementRef,
  input,
  linkedSignal,
  model,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { map, Subject, switchMap, timer } from 'rxjs';

/**
 * The search bar above a list. `texto` follows the typing once it pauses, and at once when the field is emptied:
 * `<app-campo-busca [(texto)]="pesquisa" (textoChange)="lista.recarregarDados()" />`.
 */
@Component({
  selector: 'app-campo-busca',
  imports: [IonSearchbar],
  template: `
    <ion-searchbar
      showCancelButton="focus"
      cancelButtonText="Cancelar"
      [placeholder]="placeholder()"
      [value]="digitado()"
      (ionInput)="digitar($event.detail.value ?? '')"
      (ionCancel)="cancelou = true"
      (ionClear)="esvaziar()"
      (keydown.enter)="$event.preventDefault(); digitar(digitado(), 0)"
    />
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class CampoBuscaComponent {
  /** Without the blank that phones write behind a suggested word. One in front counts: " ana" is no "Mariana". */
  readonly texto = model('');
  readonly placeholder = input('Digite sua pesquisa');
  /** Milliseconds without a key before the text counts. */
  readonly pausa = input(350);
  /** The "clear" or the "cancel" button was pressed; `texto` becomes empty by itself. */
  readonly limpar = output<{ cancelou: boolean }>();

  /** What the field holds now. `texto` lags behind: bound to the field, it would take letters and blanks back. */
  protected readonly digitado = linkedSignal<string, string>({
    source: this.texto,
    computation: (texto, antes) => (antes?.value.trimEnd() === texto ? antes.value : texto),
  });
  /** Ionic reports "cancel" first, and then the same as for "clear". */
  protected cancelou = false;
  private readonly barra = viewChild.required<unknown, ElementRef<HTMLIonSearchbarElement>>(IonSearchbar, {
    read: ElementRef,
  });
  private readonly relatos = new Subject<{ texto: string; pausa: number }>();

  constructor() {
    // Ionic names every such field "search text", and the button that empties it "reset". The placeholder tells what is
    // searched for.
    effect(async () => {
      const rotulo = this.placeholder();
      const barra = this.barra().nativeElement;
      const campo = await barra.getInputElement();
      campo.setAttribute('aria-label', rotulo);
      barra.querySelector('.searchbar-clear-button')?.setAttribute('aria-label', 'Limpar');
    });
    // A modal starts in its search field where nothing is listed yet: a phone's keyboard would cover half of the list.
    afterNextRender(() => {
      const barra = this.barra().nativeElement;
      const focar = () => void barra.setFocus();
      const vazio = barra.closest('ion-modal:not(:has(.linha, .carregando))');
      vazio?.addEventListener('ionModalDidPresent', focar, { once: true });
    });
    this.relatos
      .pipe(
        switchMap(({ texto, pausa }) => timer(pausa).pipe(map(() => texto))),
        takeUntilDestroyed(),
      )
      .subscribe((texto) => {
        // If they differ, the screen has put another text into the field in the meantime.
        if (texto === this.digitado()) {
          this.texto.set(texto.trimEnd());
        }
      });
  }

  /** The keyboard's "search" key calls this without a pause, in place of submitting a form around the bar. */
  protected digitar(texto: string, pausa = texto ? this.pausa() : 0): void {
    this.digitado.set(texto);
    this.relatos.next({ texto, pausa });
  }

  /** What was just typed no longer counts; Ionic empties the field a moment later. */
  protected esvaziar(): void {
    this.relatos.next({ texto: '', pausa: 0 });
    this.limpar.emit({ cancelou: this.cancelou });
    this.cancelou = false;
  }
}
