import { inject, Pipe, PipeTransform } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import { limparHtml, OpcoesHtml } from './limpar-html';

/** HTML written by the church's staff, with its formatting and without anything that can run. */
@Pipe({ name: 'safeHtml' })
export class SafeHtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(html: string | null | undefined, opcoes?: OpcoesHtml): SafeHtml {
    return this.sanitizer.bypassSecurityTrustHtml(limparHtml(html, opcoes));
  }
}
