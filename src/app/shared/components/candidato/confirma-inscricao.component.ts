import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { CabecalhoModalComponent } from '../cabecalho-modal/cabecalho-modal.component';
import { Candidato, CandidatoComponent } from './candidato.component';

/**
 * The whole content of a modal in which a leader enrols a person, or takes them back, as far as the service allows it.
 * Between the tags goes the form with the leader's choices; an element with the attribute `outroGrupo` comes before it.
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
      <ion-footer>
        <div class="botoes">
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
  /** True for somebody who came to the church less than 180 days ago. */
  readonly neofito = input<boolean>();
  readonly fechar = output<void>();
  readonly inscrever = output<void>();
  readonly retornar = output<void>();
}
