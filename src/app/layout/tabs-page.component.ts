import { Component, computed, inject, untracked } from '@angular/core';
import { IonRippleEffect } from '@ionic/angular/ion-ripple-effect';
import { NavController } from '@ionic/angular/nav-controller';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { AuthService } from '@app/shared/infra/sessao/auth.service';
import { pedirLogin } from '@app/shared/infra/sessao/pedir-login';
import { isExternalUrl } from '@app/shared/infra/features/endereco-externo';
import { FeatureItem } from '@app/shared/infra/features/feature-item';
import { features_igrejas } from '@app/shared/infra/features/igrejas';
import { bottomMenu } from '@app/shared/infra/features/menus';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { focarPagina } from '@app/shared/infra/navegacao/focar-pagina';
import { PaginasComponent } from '@app/shared/infra/navegacao/paginas.component';

/** Innermost layer of the shell: the screens, above the phone build's bottom bar. */
@Component({
  selector: 'app-tabs',
  imports: [IonRippleEffect, PaginasComponent],
  templateUrl: './tabs-page.component.html',
  styleUrl: './tabs-page.component.scss',
})
export class TabsPageComponent {
  private readonly contexto = inject(AppContextService);
  private readonly auth = inject(AuthService);
  private readonly link = inject(LinkNavigationService);
  private readonly nav = inject(NavController);
  private readonly pedirLogin = pedirLogin();

  protected readonly focarPagina = focarPagina;
  protected readonly isApp = this.contexto.isApp;
  /** Filtered again when somebody signs in or out: the bar is not built anew for whoever goes back from the sign-in. */
  protected readonly bottomMenu = computed(() => {
    const { estaLogado } = this.contexto;
    return untracked(() =>
      estaLogado
        ? this.auth.filtrarOpcoesPorPermissaoUsuario(bottomMenu)
        : this.auth.filtrarOpcoesModuloAnonimo(bottomMenu),
    );
  });

  protected titulo({ translatedFromConfiguracaoPortalKey, title, prefix }: FeatureItem): string {
    return this.contexto.getTranslatedMenuTitle(translatedFromConfiguracaoPortalKey, title, prefix);
  }

  protected agendaIgreja(): string {
    return features_igrejas.agenda.url;
  }

  protected abrir(url = ''): void {
    if (isExternalUrl(url)) {
      this.open(url);
    } else {
      void this.nav.navigateForward(url);
    }
  }

  /** The church's giving page is for members. */
  private open(url: string): void {
    if (this.contexto.estaLogado) {
      this.link.open(url);
    } else {
      this.pedirLogin('Entre para contribuir.');
    }
  }
}
