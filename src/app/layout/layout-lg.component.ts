import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonSplitPane } from '@ionic/angular/ion-split-pane';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { leftMenu1, leftMenu2, leftMenu3, leftMenuConvencao1 } from '@app/shared/infra/features/menus';
import { PaginasComponent } from '@app/shared/infra/navegacao/paginas.component';
import { quandoOcioso } from '@app/shared/infra/navegacao/quando-ocioso';
import { CartaoUsuarioComponent } from './cartao-usuario.component';
import { MenuListComponent } from './menu-list.component';

/** Outermost layer of the shell: the side menus, beside the content on wide windows and over it on narrow ones. */
@Component({
  selector: 'app-layout-lg',
  imports: [
    CartaoUsuarioComponent,
    ImagemPadraoDirective,
    IonContent,
    IonHeader,
    IonMenu,
    IonSplitPane,
    MenuListComponent,
    PaginasComponent,
  ],
  template: `
    <ion-split-pane when="lg" contentId="conteudo">
      <ion-menu class="left-menu" menuId="leftMenu" contentId="conteudo" aria-label="Menu principal">
        <ion-header class="ion-no-border">
          <div class="logo">
            <img
              loading="lazy"
              [src]="contexto.urlIgrejaLogo || '/assets/logoHeaderMenu.png'"
              default="/assets/logoHeaderPrincipal.png"
              alt=""
            />
          </div>
        </ion-header>
        <ion-content>
          <div class="grupos">
            @if (menusProntos()) {
              @for (grupo of leftMenu(); track $index) {
                <app-menu-list menuId="leftMenu" [list]="grupo" [(showSubmenusFrom)]="leftShowSubmenusFrom" />
              }
            }
          </div>
        </ion-content>
      </ion-menu>
      @if (!isApp) {
        <ion-menu class="right-menu" side="end" menuId="rightMenu" contentId="conteudo" aria-label="Minha conta">
          <ion-content>
            @if (menusProntos()) {
              <app-cartao-usuario />
            }
          </ion-content>
        </ion-menu>
      }
      <ion-router-outlet id="conteudo" />
    </ion-split-pane>
  `,
  styles: `
    @media (min-width: 1024px) {
      ion-split-pane {
        --side-min-width: 250px;
        --side-max-width: 250px;
      }
    }
    img {
      display: block;
      width: 100%;
    }
    .grupos {
      padding-bottom: calc(16px + var(--ion-safe-area-bottom));
    }
  `,
})
export class LayoutLgComponent {
  protected readonly contexto = inject(AppContextService);

  protected readonly isApp = this.contexto.isApp;
  /** Title of the entry whose submenu is open. All groups share it, so that only one is open at a time. */
  protected readonly leftShowSubmenusFrom = signal('');
  protected readonly leftMenu = computed(() => {
    const { appConvencao, estaLogado } = this.contexto;
    return [appConvencao && estaLogado ? leftMenuConvencao1 : leftMenu1, leftMenu2, leftMenu3];
  });

  /** On narrow windows the menus start hidden, so they are drawn only after the first screen. */
  protected readonly menusProntos = signal(matchMedia('(min-width: 992px)').matches);

  constructor() {
    quandoOcioso(() => this.menusProntos.set(true));
  }
}
