import { Component, signal } from '@angular/core';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { SharedModule } from '../shared/shared.module';

@Component({
  selector: 'app-amostra-exibicao',
  imports: [IonButtons, IonHeader, IonTitle, IonToolbar, SharedModule],
  template: `
    <ion-header
      parallax
      maximumHeight="230"
      expandedColor="#000"
      titleColor="#fff"
      [imageUrl]="campanha() ? '/assets/orvalia.png' : '/assets/orvalia-banner-default.png'"
    >
      <ion-toolbar>
        <ion-buttons slot="end"><ion-button>Ação</ion-button></ion-buttons>
        <ion-title>{{ campanha() ?? 'Devocional' }}</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <div class="linha">
        <app-avatar [imgUrl]="foto()" [codigo]="101" dataInicio="2021-03-05T00:00:00" />
        <span class="linha-texto">
          <span class="linha-titulo">Maria das Graças Vasconcelos Cavalcante de Albuquerque</span>
          <small>Líder de louvor</small>
        </span>
      </div>
      <div class="linha"><app-avatar [codigo]="0" /><span class="linha-texto">Sem foto</span></div>
      <ion-button (click)="foto.set('pessoas/nao-existe.jpg')">Perder a foto</ion-button>
      <ion-button (click)="campanha.set('Campanha do telhado')">Chegar campanha</ion-button>
      <app-circular-progressive-bar [percent]="45" />
      <app-circular-progressive-bar [percent]="150" />
      <app-circular-progressive-bar [percent]="0" />
      <app-circular-progressive-bar />
    </ion-content>
  `,
})
export default class AmostraExibicaoComponent {
  protected readonly campanha = signal<string | undefined>(undefined);
  protected readonly foto = signal('pessoas/pessoa-01.jpg');
}
