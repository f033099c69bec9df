import { Component, computed, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { entradaDaRota } from '@app/shared/infra/features/entrada-da-rota';
import { FeatureItem } from '@app/shared/infra/features/feature-item';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';

/**
 * The heading with which every screen begins, first in its `ion-content`: `<app-titulo />` shows the title of the
 * screen's menu entry or of the one given by `de`, `<app-titulo>Veículos</app-titulo>` another one. A button between
 * the tags stands at the end of the line.
 */
@Component({
  selector: 'app-titulo',
  template: `
    <h1>
      <ng-content>{{ doMenu() }}</ng-content>
    </h1>
    <ng-content select="button, ion-button" />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap; /* for enlarged text */
      align-items: baseline; /* a button lines up with the first line of a long title */
      gap: var(--espaco-p);
      max-width: var(--largura-tela);
      margin: 0 auto;
      padding: var(--espaco) var(--espaco) 0;
    }
    h1 {
      flex: 1 1 8rem;
      min-width: 0;
    }
  `,
})
export class TituloComponent {
  readonly de = input<FeatureItem>();

  private readonly contexto = inject(AppContextService);
  private readonly daRota = entradaDaRota(inject(ActivatedRoute).snapshot.routeConfig?.path);

  protected readonly doMenu = computed(() => {
    const { translatedFromConfiguracaoPortalKey, title, prefix } = this.de() ?? this.daRota ?? {};
    return this.contexto.getTranslatedMenuTitle(translatedFromConfiguracaoPortalKey, title, prefix);
  });
}
