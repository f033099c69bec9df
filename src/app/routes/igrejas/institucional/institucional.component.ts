import { Component, computed, DestroyRef, ElementRef, inject, signal, viewChild } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { SituacaoComponent } from '@app/shared/components/situacao/situacao.component';
import { TituloComponent } from '@app/shared/components/titulo/titulo.component';
import { LinksExternos } from '@app/shared/directives/links-externos';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { trocarVideos } from './trocar-videos';

/**
 * The sandboxed frame has an origin of its own, which keeps the church's page away from the application and its
 * storage. On some phones a frame can still reach the native bridge, so only our own script may run in it; it reports
 * the links that are tapped.
 *
 * Where a browser darkens pages, the last line keeps this one as light as the application. Where the church's page has
 * such a line itself, that one counts, because it comes first.
 */
function montarPagina(html: string, chave: string): string {
  const script = new URL('assets/pagina-da-igreja.js', document.baseURI).href;
  return `<meta http-equiv="Content-Security-Policy" content="script-src ${script}">
    <script src="${script}" data-chave="${chave}"></script>
    <style>body { margin: 0 !important; }</style>
    ${trocarVideos(html)}
    <meta name="color-scheme" content="only light">`;
}

/** The page in which the church presents itself. */
@Component({
  selector: 'app-institucional',
  imports: [IonContent, SituacaoComponent, TituloComponent],
  // Every page gets a new iframe, because changing the page of an iframe adds a step to the browser's history.
  template: `
    <ion-content [scrollY]="false" [style.--background]="cor()" [style.background]="cor()">
      <app-titulo [class.so-ouvido]="html() !== undefined" />
      @for (pagina of paginas(); track pagina) {
        <iframe
          #iframeElement
          title="Página da igreja"
          sandbox="allow-forms allow-scripts"
          allowfullscreen
          [srcdoc]="pagina"
        >
        </iframe>
      }
      @if (html() === undefined) {
        <div class="tela"><app-situacao [de]="{ vazia: true }" /></div>
      }
    </ion-content>
  `,
  styles: `
    iframe {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      border: 0;
    }
    .so-ouvido {
      position: absolute;
      clip-path: inset(50%);
    }
  `,
})
export default class InstitucionalComponent implements ViewWillEnter {
  private readonly links = inject(LinksExternos);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly contexto = inject(AppContextService);
  private readonly iframeElement = viewChild<ElementRef<HTMLIFrameElement>>('iframeElement');
  /** Only our own script knows this key. Messages without it are ignored: the frame may hold a foreign page by now. */
  private readonly chave = crypto.getRandomValues(new Uint32Array(4)).join('-');

  protected readonly html = signal<string | undefined>('');
  protected readonly cor = computed(() => this.contexto.configuracoesPortal?.institucionalCorBackground);
  protected readonly paginas = computed(() => {
    const html = this.html();
    return html ? [this.sanitizer.bypassSecurityTrustHtml(montarPagina(html, this.chave))] : [];
  });

  constructor() {
    const ouvir = ({ data, source }: MessageEvent<Partial<Record<'chave' | 'href' | 'base', unknown>> | null>) => {
      if (source === this.iframeElement()?.nativeElement.contentWindow && data?.chave === this.chave) {
        this.links.abrir(String(data.href), String(data.base));
      }
    };
    window.addEventListener('message', ouvir);
    inject(DestroyRef).onDestroy(() => window.removeEventListener('message', ouvir));
  }

  ionViewWillEnter(): void {
    this.html.set(this.contexto.configuracoesPortal?.institucional ?? undefined);
  }
}
