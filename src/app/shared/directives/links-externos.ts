import { inject, Injectable } from '@angular/core';
import { LinkNavigationService, resolverLink } from '@app/shared/infra/arquivos/link-navigation.service';

/** Opens the links of foreign content outside. It listens on the whole content, so links added later work too. */
@Injectable({ providedIn: 'root' })
export class LinksExternos {
  private readonly navegacao = inject(LinkNavigationService);

  readonly aoClicar = (evento: Event): void => {
    const link = (evento.target as Element).closest('[href]');
    // A link with the attribute "click" behaves as its HTML says; one around the whole content belongs to the screen.
    if (!link || link.hasAttribute('click') || link.contains(evento.currentTarget as Node)) {
      return;
    }
    evento.preventDefault();
    evento.stopPropagation();
    this.abrir(link.getAttribute('href') ?? '', link.baseURI);
  };

  /** `base` is the address of the document in which the link stands. */
  abrir(link: string, base: string): void {
    const endereco = resolverLink(link, base);
    if (endereco) {
      this.navegacao.open(endereco.href);
    }
  }
}
