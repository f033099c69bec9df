import { afterNextRender, Component, DestroyRef, ElementRef, inject, input, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { diaDoCampo } from '@core/dates/orv-date.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { nomeDoModal } from '@app/shared/infra/dialogos/nome-do-modal';

/** What a screen reader calls the wheels. Ionic has English names for them, and no option to change those. */
const RODAS = { 'day-column': 'Dia', 'month-column': 'Mês', 'year-column': 'Ano' };

@Component({
  selector: 'app-seletor-de-data',
  imports: [IonButton, IonButtons, IonDatetime],
  template: `
    <ion-datetime
      #calendario
      [presentation]="mesEAno() ? 'month-year' : 'date'"
      locale="pt-BR"
      size="cover"
      [preferWheel]="true"
      [value]="dia() || undefined"
      [min]="min() ?? '1900-01-01'"
      [max]="max() ?? ultimoDia"
      (ionChange)="confirmar($event.detail.value)"
    >
      <ion-buttons slot="buttons">
        <ion-button (click)="fechar()">Cancelar</ion-button>
        <ion-button (click)="calendario.confirm()">Confirmar</ion-button>
      </ion-buttons>
    </ion-datetime>
  `,
  // With `none`, Ionic's own shade over the wheels is invalid and not drawn; the rows fade instead.
  styles: `
    ion-datetime {
      --wheel-fade-background-rgb: none;
      --wheel-highlight-background: var(--cor-geral-destaque);
    }
    ion-buttons {
      flex-wrap: wrap; /* for enlarged text */
      justify-content: space-between;
    }
    ion-datetime::part(wheel-item) {
      opacity: 0.7;
    }
    ion-datetime::part(wheel-item active) {
      opacity: 1;
      font-weight: 600;
    }
  `,
})
export class SeletorDeDataComponent {
  readonly dia = input('');
  readonly min = input<string>();
  readonly max = input<string>();
  readonly mesEAno = input(false);
  readonly fechar = fecharModal<string>();
  private readonly elemento = viewChild.required('calendario', { read: ElementRef<HTMLElement> });

  /** Without bounds the picker would offer no day of next year, and none of a hundred years ago. */
  protected readonly ultimoDia = `${new Date().getFullYear() + 10}-12-31`;

  constructor() {
    nomeDoModal(() => 'Escolher data');
    const observador = new MutationObserver(() => this.nomearRodas());
    afterNextRender(() => {
      observador.observe(this.raiz, { childList: true, subtree: true }); // Ionic draws the wheels later
      this.nomearRodas();
    });
    inject(DestroyRef).onDestroy(() => observador.disconnect());
  }

  protected confirmar(valor?: string | string[] | null): void {
    this.fechar(diaDoCampo(String(valor ?? '')));
  }

  private get raiz(): HTMLElement | ShadowRoot {
    const { nativeElement } = this.elemento();
    return nativeElement.shadowRoot ?? nativeElement;
  }

  private nomearRodas(): void {
    Object.entries(RODAS).forEach(([classe, nome]) =>
      this.raiz.querySelector(`.${classe}`)?.setAttribute('aria-label', nome),
    );
  }
}
