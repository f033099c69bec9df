import { Component, computed, input } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { SharedModule } from '../../../shared/shared.module';
import { QuestaoEad } from './ead.service';

const ALTERNATIVAS = [
  ['resposta01', 'alternativaCerta01'],
  ['resposta02', 'alternativaCerta02'],
  ['resposta03', 'alternativaCerta03'],
  ['resposta04', 'alternativaCerta04'],
  ['resposta05', 'alternativaCerta05'],
] as const;
/** How many alternatives are always shown; the others are shown only when they have a text. */
const SEMPRE = 2;

/** Sets missing marks to false, because the service leaves out alternatives that were never marked. */
export const paraResponder = (questao: QuestaoEad): QuestaoEad => ({
  ...questao,
  ...Object.fromEntries(ALTERNATIVAS.map(([, marca]) => [marca, questao[marca] === true])),
});

/** The alternatives that the student has marked. */
export const marcadas = (questao: QuestaoEad) => ALTERNATIVAS.filter(([, marca]) => questao[marca]);

/** A question and its alternatives. What the student marks is written into `questao` itself. */
@Component({
  selector: 'app-questao-ead',
  imports: [IonCheckbox, SharedModule],
  template: `
    <div class="linha linha-alta">
      <div [innerHTML]="questao().descricao | safeHtml"></div>
      <strong>Alternativas</strong>
      @for (alternativa of alternativas(); track alternativa.marca) {
        <ion-checkbox
          justify="space-between"
          [disabled]="travada()"
          [checked]="questao()[alternativa.marca]"
          (ionChange)="questao()[alternativa.marca] = $event.detail.checked"
        >
          {{ alternativa.texto }}
        </ion-checkbox>
      }
    </div>
  `,
})
export class QuestaoEadComponent {
  readonly questao = input.required<QuestaoEad>();
  readonly travada = input(false);

  protected readonly alternativas = computed(() =>
    ALTERNATIVAS.map(([texto, marca]) => ({ texto: this.questao()[texto], marca })).filter(
      ({ texto }, indice) => indice < SEMPRE || texto,
    ),
  );
}
