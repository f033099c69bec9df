import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { CabecalhoModalComponent } from '../cabecalho-modal/cabecalho-modal.component';
import { Candidato, CandidatoComponent } from './candidato.component';

/**
 * Shows a leader who the person is, and offers only what the service allows. It fills a modal. Between the tags stands
 * the form with the leader's choices, and with the attribute `outroGrupo` a line about the person's own small group.
 */
@Component({
  selector: 'app-confirma-inscricao',
  imports: [CabecalhoModalComponent, CandidatoComponent, IonButton, IonContent, IonFooter],
  template: `
    @let pessoa = candidato();
    <app-cabecalho-modal titulo="Confirmar Inscrição" (fechar)="fechar.emit()" />
    <ion-content>
      <div class="tela">
        <app-candidato [candidato]="pessoa">
          @if (neofito()) {
            <small>FREQUENTADOR A MENOS DE 180 DIAS</small>
          }
        </app-candidato>
        <ng-content select="[outroGrupo]" />
        @if (pessoa.mensagem) {
          <p>
            Impossível adicionar, status neste grupo: <strong>{{ pessoa.mensagem }}</strong>
          </p>
        }
        @if (pessoa.botaoAdicionar) {
          <ng-content />
        }
      </div>
    </ion-content>
    @if (pessoa.botaoAdicionar || pessoa.botaoAtivar) {
      <ion-footer class="ion-no-border">
        <div class="tela botoes">
          @if (pessoa.botaoAdicionar) {
            <ion-button expand="block" class="btn-fill-titulo" (click)="inscrever.emit()">
              <i class="las la-check la-md mr-2" aria-hidden="true"></i>Confirmar inscrição
            </ion-button>
          }
          @if (pessoa.botaoAtivar) {
            <ion-button expand="block" class="btn-fill-titulo" (click)="retornar.emit()">
              <i class="las la-check la-md mr-2" aria-hidden="true"></i>Confirmar Retorno
            </ion-button>
          }
        </div>
      </ion-footer>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ConfirmaInscricaoComponent {
  readonly candidato = input.required<Candidato>();
  /** Came to the church less than 180 days ago. */
  readonly neofito = input<boolean>();
  readonly fechar = output<void>();
  readonly inscrever = output<void>();
  readonly retornar = output<void>();
}
