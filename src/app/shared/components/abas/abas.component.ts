import {
  afterNextRender,
  afterRenderEffect,
  Component,
  ElementRef,
  inject,
  Injector,
  input,
  output,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';

export interface Aba {
  texto: string;
  /** A picture of the icon set: `import { people } from 'ionicons/icons'`. */
  icone?: string;
  /** The name for screen readers, needed where a church may have left `texto` empty. */
  nome?: string;
}

/**
 * The tabs of a screen that shows one of its parts at a time; they stay in view while it scrolls:
 * `<app-abas [abas]="abas" [(aba)]="filtro" />`.
 * A screen that may refuse the change binds `[aba]` and `(abaChange)`: the tab that it holds stays chosen.
 */
@Component({
  selector: 'app-abas',
  imports: [IonIcon, IonLabel, IonSegment, IonSegmentButton],
  template: `
    <ion-segment class="toolbar-segments" [scrollable]="true" [value]="aba()" (ionChange)="escolher($event.target)">
      @for (item of abas(); track $index) {
        <ion-segment-button
          [value]="$index"
          [attr.aria-label]="item.texto ? null : item.nome"
          (click)="tocar($index)"
          (keydown.enter)="tocar($index)"
          (keydown.space)="tocar($index)"
        >
          @if (item.icone) {
            <ion-icon aria-hidden="true" [icon]="item.icone" />
          }
          @if (item.texto) {
            <ion-label>{{ quebravel(item.texto) }}</ion-label>
          }
        </ion-segment-button>
      }
    </ion-segment>
  `,
  styles: `
    :host {
      display: block;
      position: sticky;
      top: 0;
      z-index: 4; /* above what scrolls below it: Ionic's own fields and switches have 2, the "?" beside a field has 3 */
      max-width: var(--largura-tela);
      margin: var(--espaco-p) auto 0;
      background: var(--background-conteudo-geral);
    }
    /* A shadow lies at an edge behind which there are more tabs. At the end of the bar, a cover that scrolls with the
       tabs hides it; it is a little higher than the bar, because the browser rounds the two differently. */
    ion-segment {
      --fundo: var(--background-conteudo-geral);
      --sombra: color-mix(in srgb, var(--cor-fontes-normal) 15%, transparent);
      display: flex;
      padding: 0 var(--espaco);
      border-radius: 0; /* the shadows would draw round corners on an iPhone */
      background:
        linear-gradient(to right, var(--fundo) 50%, transparent) left / 32px calc(100% + 2px) no-repeat local,
        linear-gradient(to left, var(--fundo) 50%, transparent) right / 32px calc(100% + 2px) no-repeat local,
        linear-gradient(to right, var(--sombra), transparent) left / 12px 100% no-repeat,
        linear-gradient(to left, var(--sombra), transparent) right / 12px 100% no-repeat,
        var(--fundo);
    }
    /* Labels wrap before the bar begins to scroll. */
    ion-segment-button {
      --padding-start: 6px;
      --padding-end: 6px;
      flex: 1 1 auto;
      min-width: min-content;
    }
    ion-label {
      text-align: center;
      white-space: normal;
    }
  `,
})
export class AbasComponent {
  readonly abas = input.required<Aba[]>();
  /** Position of the chosen tab. */
  readonly aba = input(0);
  readonly abaChange = output<number>();
  /** The tab that is chosen already was tapped once more. */
  readonly repetida = output<number>();

  private readonly barra = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly conteudo = inject(IonContent);
  private readonly injector = inject(Injector);

  constructor() {
    afterRenderEffect(() => {
      this.aba();
      void this.mostrarComeco();
    });
  }

  /** A long label may go on in a second line after a slash, too. */
  protected readonly quebravel = (texto: string) => texto.replaceAll('/', '/\u200b');

  /** Comes before `escolher`, so the first tap on a tab is none on the chosen one. */
  protected tocar(aba: number): void {
    if (aba === this.aba()) {
      this.repetida.emit(aba);
    }
  }

  protected escolher(segmento: HTMLIonSegmentElement): void {
    this.abaChange.emit(Number(segmento.value));
    afterNextRender(() => (segmento.value = this.aba()), { injector: this.injector });
  }

  /**
   * However far down the person has scrolled in the tab before, the new one begins right below the bar. At the very top of the
   * page the bar would stand lower, and the next of two quick taps would miss it.
   */
  private async mostrarComeco(): Promise<void> {
    const pagina = await this.conteudo.getScrollElement();
    this.barra.style.position = 'static'; // for its own place, not the one where it sticks
    const acima = pagina.getBoundingClientRect().top - this.barra.getBoundingClientRect().top;
    this.barra.style.position = '';
    pagina.scrollTop -= Math.max(acima, 0);
  }
}
