import { Component, inject, signal } from '@angular/core';
import { diaDoCampo, OrvDateService } from '@core/dates/orv-date.service';
import { KeysPipe } from '@core/enums/orv-enum';
import { FiltroDataCulto } from '@app/shared/entidades/igrejas/filtro-data-culto';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { aoVoltarNoutroDia } from '@app/shared/infra/telefone/de-volta';
import { SharedModule } from '../../shared.module';
import { ModalFiltroDataComponent } from './modal-filtro-data.component';

/**
 * Narrows a list of celebrations to one day, at first to today. `dia` is "yyyy-MM-dd", or empty for all of them:
 *
 *     <app-filtro-dia #filtro />
 *     @for (culto of cultos.itens | pesquisa: 'dataCelebracao' : filtro.dia(); track culto.codigo) { ... }
 */
@Component({
  selector: 'app-filtro-dia',
  imports: [SharedModule],
  template: `
    <app-abas
      [abas]="abas"
      [aba]="filtro()"
      (abaChange)="aplicar($event)"
      (repetida)="$event === outro && escolherDia()"
    />
    @if (filtro() === outro && dia()) {
      <div class="escolhido">
        <ion-button (click)="escolherDia()">Celebrações em: {{ dia() | orvDate }}</ion-button>
        <ion-button (click)="limpar()">Limpar</ion-button>
      </div>
    }
  `,
  styles: `
    :host {
      display: contents; /* without a box of its own, so that the tabs stay in view as long as the list */
    }
    .escolhido {
      display: flex;
      gap: var(--espaco-p);
      max-width: var(--largura-tela);
      margin: 0 auto;
      padding: var(--espaco-p) var(--espaco) 0;
    }
    ion-button:first-child {
      flex: 1;
    }
  `,
})
export class FiltroDiaComponent {
  protected readonly outro = FiltroDataCulto.Outro;
  /** The position of a tab is the value of its filter. */
  protected readonly abas = inject(KeysPipe)
    .transform(FiltroDataCulto)
    .map(({ text: texto }) => ({ texto }));

  private readonly datas = inject(OrvDateService);
  private readonly dialogo = inject(DialogoService);

  protected readonly filtro = signal<number>(FiltroDataCulto.Hoje);
  readonly dia = signal(diaDoCampo(this.datas.hoje));

  constructor() {
    aoVoltarNoutroDia(() => this.filtro() !== this.outro && this.aplicar(this.filtro()));
  }

  /** Back to today. */
  limpar(): void {
    this.aplicar(FiltroDataCulto.Hoje);
  }

  protected aplicar(filtro: number): void {
    const { Hoje, Amanha, Outro } = FiltroDataCulto;
    this.filtro.set(filtro);
    this.dia.set(
      filtro === Hoje ? diaDoCampo(this.datas.hoje) : filtro === Amanha ? diaDoCampo(this.datas.amanha) : '',
    );
    if (filtro === Outro) {
      void this.escolherDia();
    }
  }

  protected async escolherDia(): Promise<void> {
    const resultado = await this.dialogo.modal(ModalFiltroDataComponent, { dataSelecionada: this.dia() }, 'meia');
    if (resultado?.filtrarData) {
      this.dia.set(resultado.filtrarData);
    }
  }
}
