import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import type { ViewWillLeave } from '@ionic/angular';
import { IonBackButton } from '@ionic/angular/ion-back-button';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { NavController } from '@ionic/angular/nav-controller';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { guardarModais } from '@app/shared/infra/dialogos/pagina-coberta';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';

/** Links that leave the document; the reader itself follows those inside it. */
const LINKS_PARA_FORA = '.linkAnnotation:not([data-internal-link]) > a';
const SEM_DESTINO = 'javascript:void(0)';

@Component({
  selector: 'app-view-pdf',
  imports: [IonBackButton, IonButton, IonButtons, IonHeader, IonToolbar],
  encapsulation: ViewEncapsulation.None,
  template: `
    @if (pdfSrc) {
      <ion-header>
        <ion-toolbar>
          <ion-buttons slot="start">
            <ion-back-button text="" aria-label="Voltar" [defaultHref]="backUrl" />
          </ion-buttons>
          <ion-buttons slot="end">
            <ion-button class="baixar" fill="outline" shape="round" (click)="abrirArquivo()">
              <i class="la la-external-link-alt la-md mr-2" aria-hidden="true"></i>
              Download
            </ion-button>
          </ion-buttons>
        </ion-toolbar>
      </ion-header>
      <main>
        <div #documento class="documento" role="region" tabindex="0" aria-label="Documento">
          <!-- In here, because it gets the focus: the space bar and "Page Down" scroll what is around it. -->
          <h1 class="so-para-leitores">Documento</h1>
          <div class="pdfViewer"></div>
        </div>
      </main>
    }
  `,
  styleUrl: './view-pdf.component.scss',
})
export default class ViewPdfComponent implements ViewWillLeave {
  private readonly link = inject(LinkNavigationService);
  private readonly parametros = inject(ActivatedRoute).snapshot.queryParamMap;
  private readonly router = inject(Router);
  private readonly paginaInicial = inject(AppContextService).paginaInicial || '/';

  protected readonly pdfSrc = this.parametros.get('file');
  protected readonly backUrl = this.parametros.get('back') || this.paginaInicial;

  /** Hides the open modals, from one of which the document may have been opened, and brings them back. */
  private readonly mostrarModais = guardarModais();
  private readonly documento = viewChild<ElementRef<HTMLDivElement>>('documento');

  constructor() {
    if (!this.pdfSrc) {
      void inject(NavController).navigateRoot(this.paginaInicial);
    }
    const fim = new AbortController();
    inject(DestroyRef).onDestroy(() => fim.abort());
    afterNextRender(() => void this.mostrar(fim.signal));
  }

  ionViewWillLeave(): void {
    this.mostrarModais(this.router.url === this.parametros.get('back'));
  }

  protected abrirArquivo(): void {
    this.abrirLink(this.pdfSrc ?? '');
  }

  protected abrirLink(endereco: string): void {
    this.link.open(endereco);
  }

  /** Makes links open outside: followed as they are, they would replace the application. Runs at each zoom again. */
  protected pageRendered(pagina: HTMLElement): void {
    pagina.querySelectorAll<HTMLAnchorElement>(LINKS_PARA_FORA).forEach((link) => {
      const endereco = link.href;
      if (endereco !== SEM_DESTINO) {
        link.target = '';
        link.href = SEM_DESTINO;
        link.addEventListener('click', () => setTimeout(() => this.abrirLink(endereco)));
      }
    });
  }

  private async mostrar(fim: AbortSignal): Promise<void> {
    const container = this.documento()?.nativeElement;
    if (container && this.pdfSrc) {
      try {
        const { mostrarPdf } = await import('./leitor-pdf');
        await mostrarPdf(container, this.pdfSrc, { fim, aoDesenhar: (pagina) => this.pageRendered(pagina) });
      } catch (falha) {
        // Whoever has left by then doesn't need to hear of it.
        if (!fim.aborted) {
          throw falha;
        }
      }
    }
  }
}
