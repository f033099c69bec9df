import { Directive, inject } from '@angular/core';
import { LinksExternos } from './links-externos';

/** HTML written by the church's staff: it stays in its place, and its links never move the application. */
@Directive({ selector: '[innerHTML]', host: { class: 'html-da-igreja', '(click)': 'links.aoClicar($event)' } })
export class ExternalLinkInnerHTMLDirective {
  protected readonly links = inject(LinksExternos);
}
