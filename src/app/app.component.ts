import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { NavController } from '@ionic/angular/nav-controller';
import { Platform } from '@ionic/angular/platform';
import { configuracaoIlegivel } from './inicializacao';
import { repartirGestos } from './layout/gestos';
import { focarPagina } from './shared/infra/navegacao/focar-pagina';
import { PaginasComponent } from './shared/infra/navegacao/paginas.component';
import { AppContextService } from './shared/infra/sessao/app-context.service';
import { armazenamentoDaAba } from './shared/infra/sessao/armazenamento';

const SEM_RETORNO = ['/loadFailure', '/lock', '/login'];

@Component({
  selector: 'app-root',
  imports: [IonApp, PaginasComponent],
  template: `
    <ion-app>
      @if (configuracaoIlegivel()) {
        <main class="configuracao-ilegivel" role="alert">
          <h1>O aplicativo não pôde ser aberto</h1>
          <p>As configurações deste aplicativo não puderam ser lidas. Feche-o e abra-o novamente.</p>
          <p>Se a mensagem continuar, avise a secretaria da sua igreja.</p>
        </main>
      } @else {
        <ion-router-outlet (stackDidChange)="focarPagina($event)" />
      }
    </ion-app>
  `,
  styles: `
    .configuracao-ilegivel {
      max-width: 420px;
      margin: 25vh auto 0;
      padding: 0 24px;
      text-align: center;
    }
  `,
})
export class AppComponent {
  protected readonly configuracaoIlegivel = configuracaoIlegivel;
  protected readonly focarPagina = focarPagina;
  private readonly contexto = inject(AppContextService);
  private readonly nav = inject(NavController);

  constructor() {
    repartirGestos();
    if (this.contexto.startupFailed) {
      this.abrirFalhaDeCarga();
    }
    const platform = inject(Platform);
    if (platform.is('ios')) {
      // Sent by @capacitor/keyboard, which the phone build takes in though nothing imports it.
      void platform.ready().then(() => window.addEventListener('keyboardDidShow', mostrarCampoDeTexto));
    }
  }

  private abrirFalhaDeCarga(): void {
    const caminho = location.pathname;
    const { lastUrlStartupFailedStorageTag: chave } = this.contexto;
    if (!SEM_RETORNO.some((inicio) => caminho.startsWith(inicio)) && !armazenamentoDaAba.ler(chave)) {
      armazenamentoDaAba.guardar(chave, caminho);
    }
    void this.nav.navigateRoot('/loadFailure');
  }
}

function mostrarCampoDeTexto(): void {
  if (document.activeElement instanceof HTMLTextAreaElement) {
    document.activeElement.scrollIntoView({ block: 'center' });
  }
}
