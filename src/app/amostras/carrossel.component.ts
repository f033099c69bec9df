import { Component, signal } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { SharedModule } from '../shared/shared.module';

const DESTAQUES = ['Culto de domingo', 'Retiro', 'Batismo', 'Ceia do Senhor'];

@Component({
  selector: 'app-amostra-carrossel',
  imports: [SharedModule],
  template: `
    <ion-content>
      <h2>Destaques</h2>
      <app-carrossel data-testid="destaques" efeito="cube" [pontos]="true">
        @for (destaque of destaques(); track destaque) {
          <swiper-slide>
            <button type="button" class="destaque card-comum">{{ destaque }}</button>
          </swiper-slide>
        }
      </app-carrossel>
      <ion-button (click)="destaques.set(['Vigília', 'Coral'])">Trocar destaques</ion-button>

      <h2>Passo {{ passos.indice() + 1 }}</h2>
      <orv-form [formGroup]="form.formGroup">
        <app-carrossel #passos data-testid="passos" [inicio]="1" (mudou)="mudancas.set(mudancas() + ' ' + $event)">
          <swiper-slide>
            <app-input name="nome" label="Nome" />
            <app-phone-input name="celular" label="Celular" />
            <app-text-area-input name="observacao" label="Observação" />
          </swiper-slide>
          <swiper-slide><app-input name="cidade" label="Cidade" /></swiper-slide>
          <swiper-slide><app-input name="email" label="E-mail" /></swiper-slide>
        </app-carrossel>
      </orv-form>
      <ion-button [disabled]="passos.noInicio()" (click)="passos.voltar()">Anterior</ion-button>
      <ion-button [disabled]="passos.noFim()" (click)="passos.avancar()">Próximo</ion-button>
      <p>Mudanças:{{ mudancas() }}</p>
    </ion-content>
  `,
  styles: `
    .destaque {
      width: 100%;
      height: 215px;
      padding: 20px;
    }
  `,
})
export default class AmostraCarrosselComponent {
  protected readonly destaques = signal(DESTAQUES);
  protected readonly mudancas = signal('');
  protected readonly form = new OrvFormGroup({
    nome: new InitControl(''),
    celular: new InitControl(),
    observacao: new InitControl(),
    cidade: new InitControl(),
    email: new InitControl(),
  });
}
