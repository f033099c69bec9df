import { afterNextRender, Component, inject, Injector, input, output } from '@angular/core';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';

export interface Aba {
  texto: string;
  /** A picture of the icon set: `import { people } from 'ionicons/icons'`. */
  icone: string;
}

/**
 * The header of a screen that shows one of its parts at a time: `<app-abas [abas]="abas" [(aba)]="filtro" />`.
 * A screen that may refuse the change binds `[aba]` and `(abaChange)`: the tab that it holds stays chosen.
 */
@Component({
  selector: 'app-abas',
  imports: [IonHeader, IonIcon, IonLabel, IonSegment, IonSegmentButton],
  template: `
    <ion-header>
      <ion-segment class="toolbar-segments" [scrollable]="true" [value]="aba()" (ionChange)="escolher($event.target)">
        @for (item of abas(); track $index) {
          <ion-segment-button [value]="$index">
            <ion-icon aria-hidden="true" [icon]="item.icone" />
            <ion-label>{{ item.texto }}</ion-label>
          </ion-segment-button>
        }
      </ion-segment>
    </ion-header>
  `,
  styles: `
    ion-segment-button {
      flex: 1 0 auto;
      min-width: 100px;
    }
    ion-label {
      text-transform: none;
    }
  `,
})
export class AbasComponent {
  readonly abas = input.required<Aba[]>();
  /** Position of the part shown. */
  readonly aba = input(0);
  readonly abaChange = output<number>();

  private readonly injector = inject(Injector);

  protected escolher(segmento: HTMLIonSegmentElement): void {
    this.abaChange.emit(Number(segmento.value));
    afterNextRender(() => (segmento.value = this.aba()), { injector: this.injector });
  }
}
