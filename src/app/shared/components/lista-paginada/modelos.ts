import { Directive, inject, input, TemplateRef } from '@angular/core';
import { ConfiguracaoBusca } from '@core/search/orv-search.component';
import { Grupo } from './agrupar';

interface Contexto<T> {
  $implicit: T;
}

/** How a row is drawn: `<div class="linha" *contentTemplate="let pessoa of configuracaoBusca">`. */
@Directive({ selector: '[contentTemplate]' })
export class ContentTemplateDirective<T> {
  /** Only tells the compiler what a row is. */
  readonly contentTemplateOf = input.required<ConfiguracaoBusca<T>>();
  readonly template = inject<TemplateRef<Contexto<unknown>>>(TemplateRef);

  static ngTemplateContextGuard<T>(_: ContentTemplateDirective<T>, _contexto: unknown): _contexto is Contexto<T> {
    return true;
  }
}

/** The same for rows in groups: `*groupTemplate="let grupo of configuracaoBusca"`, the rows being `grupo.content`. */
@Directive({ selector: '[groupTemplate]' })
export class GroupTemplateDirective<T> {
  readonly groupTemplateOf = input.required<ConfiguracaoBusca<T>>();
  readonly template = inject<TemplateRef<Contexto<unknown>>>(TemplateRef);

  static ngTemplateContextGuard<T>(_: GroupTemplateDirective<T>, _contexto: unknown): _contexto is Contexto<Grupo<T>> {
    return true;
  }
}
