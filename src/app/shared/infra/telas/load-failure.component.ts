import { Component, inject, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonCard } from '@ionic/angular/ion-card';
import { IonCardContent } from '@ionic/angular/ion-card-content';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { EMPTY, catchError, finalize } from 'rxjs';
import { AppContextService } from '../sessao/app-context.service';
import { armazenamentoDaAba } from '../sessao/armazenamento';
import { DialogoService } from '../dialogos/dialogo.service';

@Component({
  selector: 'app-load-failure',
  imports: [IonButton, IonCard, IonCardContent, IonContent],
  template: `
    <ion-content>
      @if (falhou) {
        <div class="bloco">
          <ion-card class="card-comum">
            <ion-card-content>
              <h1>Não foi possível se comunicar com o servidor. Verifique a sua conexão e tente novamente.</h1>
              <ion-button
                class="bottom-nav-bar"
                color="success"
                expand="block"
                [disabled]="recarregando()"
                (click)="recarregar()"
              >
                <i class="las la-sign-in-alt la-md mr-2" aria-hidden="true"></i>
                <b>Recarregar</b>
              </ion-button>
            </ion-card-content>
          </ion-card>
        </div>
      }
    </ion-content>
  `,
  styles: `
    .bloco {
      display: flex;
      align-items: center;
      height: 95%;
    }
    ion-card {
      width: 100%;
    }
    h1 {
      margin-bottom: 16px;
      color: inherit;
      font-size: inherit;
      font-weight: inherit;
      text-align: center;
    }
    @media (min-width: 768px) {
      .bloco {
        width: 500px;
        margin: 0 auto;
      }
    }
  `,
})
export default class LoadFailureComponent {
  protected readonly recarregando = signal(false);
  private readonly contexto = inject(AppContextService);
  private readonly nav = inject(NavController);
  private readonly dialogo = inject(DialogoService);
  protected readonly falhou = this.contexto.startupFailed;

  constructor() {
    if (!this.falhou) {
      this.gotoReturnUrl();
    }
  }

  /** Tries the start once more. However that ends, the page is then loaded anew and shows the outcome. */
  recarregar(): void {
    this.recarregando.set(true);
    this.dialogo
      .ocupado('Carregando...', this.contexto.startUp())
      .pipe(
        catchError(() => EMPTY),
        finalize(() => location.reload()),
      )
      .subscribe();
  }

  gotoReturnUrl(): void {
    const chave = this.contexto.lastUrlStartupFailedStorageTag;
    const endereco = armazenamentoDaAba.ler(chave) ?? '/';
    armazenamentoDaAba.apagar(chave);
    void this.nav.navigateRoot(endereco);
  }
}
