import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { NavController } from '@ionic/angular/nav-controller';
import type { ViewDidEnter, ViewWillLeave } from '@ionic/angular';
import { TitlePageService } from '@core/page/title-page.service';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { PaginasComponent } from '@app/shared/infra/navegacao/paginas.component';
import { AbrirMenuUsuarioService } from '@app/shared/menu-usuario/abrir-menu-usuario.service';
import { TeclaVoltarService } from './tecla-voltar.service';

/** Middle layer of the shell: the header bar above every screen, and the phone's back key. */
@Component({
  selector: 'app-layout-small',
  imports: [ImagemPadraoDirective, IonButton, IonButtons, IonHeader, IonMenuButton, IonToolbar, PaginasComponent],
  templateUrl: './layout-small.component.html',
  styleUrl: './layout-small.component.scss',
})
export class LayoutSmallComponent implements ViewDidEnter, ViewWillLeave {
  protected readonly titulo = inject(TitlePageService);
  protected readonly contexto = inject(AppContextService);
  private readonly menuUsuario = inject(AbrirMenuUsuarioService);
  private readonly nav = inject(NavController);
  private readonly voltar = inject(TeclaVoltarService);

  ionViewDidEnter(): void {
    this.voltar.ligar();
  }

  ionViewWillLeave(): void {
    this.voltar.desligar();
  }

  protected paginaUsuario(): void {
    void this.menuUsuario.abrir();
  }

  protected entrar(): void {
    void this.nav.navigateRoot('/login');
  }
}
