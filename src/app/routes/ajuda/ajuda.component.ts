import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { NavController } from '@ionic/angular/nav-controller';
import { ConfiguracoesService } from '@app/shared/infra/sessao/configuracoes.service';

@Component({
  selector: 'app-ajuda',
  imports: [IonButton, IonButtons, IonContent, IonHeader, IonTitle, IonToolbar],
  templateUrl: './ajuda.component.html',
  styles: `
    section {
      max-width: 640px;
      margin: var(--espaco) auto;
      padding: var(--espaco) 20px;
      border-left: 4px solid var(--card-listagem-titulo);
      border-radius: var(--canto);
      background: var(--card-listagem-bg);
      color: var(--card-listagem-textos);
      line-height: 1.5;
    }
    h2 {
      margin: 0 0 8px;
      color: var(--card-listagem-titulo);
      font-size: 1.125rem;
      font-weight: bold;
    }
    p {
      margin: 8px 0 0;
    }
  `,
})
export default class AjudaComponent {
  private readonly config = inject(ConfiguracoesService).config;
  private readonly nav = inject(NavController);

  protected getAppName(): string {
    return this.config.appName;
  }

  protected voltar(): void {
    void this.nav.navigateRoot('/login');
  }
}
