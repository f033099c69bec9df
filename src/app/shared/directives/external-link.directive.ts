import { Directive, inject, input } from '@angular/core';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';

/** A button that carries an address opens it outside the application. */
@Directive({
  selector: 'ion-button[href]',
  host: { '[attr.href]': 'href()', '[attr.target]': '""', '[attr.rel]': '""', '(click)': 'abrir($event)' },
})
export class ExternalLinkDirective {
  readonly href = input<string | null>();

  private readonly navegacao = inject(LinkNavigationService);

  protected abrir(evento: Event): void {
    evento.preventDefault();
    evento.stopPropagation();
    const href = this.href();
    if (href) {
      this.navegacao.open(href);
    }
  }
}
