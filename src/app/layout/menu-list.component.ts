import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, model } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonRouterLinkWithHref } from '@ionic/angular/ion-router-link';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { AuthService } from '@app/shared/infra/sessao/auth.service';
import { isExternalUrl } from '@app/shared/infra/features/endereco-externo';
import { FeatureItem, MenuGroup } from '@app/shared/infra/features/feature-item';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { fecharMenu } from './fechar-menu';

const ESPERA_ABRIR = 200;

/** One group of a side menu. It follows the portal's configuration and the session while it is shown. */
@Component({
  selector: 'app-menu-list',
  imports: [IonRouterLinkWithHref, NgTemplateOutlet, RouterLink],
  templateUrl: './menu-list.component.html',
  styleUrl: './menu-list.component.scss',
})
export class MenuListComponent {
  readonly list = input.required<MenuGroup>();
  /** The side menu that a choice closes. */
  readonly menuId = input.required<string>();
  /** Title of the entry whose submenu is open; the lists of one menu share it. */
  readonly showSubmenusFrom = model('');

  private readonly contexto = inject(AppContextService);
  private readonly auth = inject(AuthService);
  private readonly link = inject(LinkNavigationService);
  private readonly fecharMenu = fecharMenu();

  protected readonly isExternalUrl = isExternalUrl;
  protected readonly grupo = computed(() => this.auth.filtrarOpcoesPorPermissaoUsuario(this.list()));

  protected getTranslatedMenuTitle(item: FeatureItem): string {
    return this.contexto.getTranslatedMenuTitle(item.translatedFromConfiguracaoPortalKey, item.title, item.prefix);
  }

  protected open(url: string): void {
    this.link.open(url);
    this.fechar();
  }

  protected fechar(): void {
    void this.fecharMenu(this.menuId());
  }

  protected expandMenu(title: string, element: HTMLElement): void {
    const abrir = this.showSubmenusFrom() !== title;
    this.showSubmenusFrom.set(abrir ? title : '');
    if (abrir) {
      setTimeout(() => element.scrollIntoView({ block: 'start', behavior: 'smooth' }), ESPERA_ABRIR);
    }
  }
}
