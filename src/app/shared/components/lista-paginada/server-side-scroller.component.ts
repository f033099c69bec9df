import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  contentChild,
  ElementRef,
  inject,
  Injector,
  input,
  OnChanges,
  TemplateRef,
  untracked,
  viewChild,
} from '@angular/core';
import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { filter, skipWhile, take } from 'rxjs';
import { ConfiguracaoBusca, OrvSearchComponent } from '@core/search/orv-search.component';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { SituacaoComponent } from '../situacao/situacao.component';
import { agrupar, chave } from './agrupar';
import { ModeloDeLinha } from './modelos';

const QTDE_PADRAO_BUSCA_APP = 15;
const QTDE_PADRAO_BUSCA_WEB = 30;

/**
 * A list whose rows the service hands out page by page. The screen gives the row's look with `*contentTemplate`, and
 * may give the empty text with `<ng-template #emptyTemplate>`. When its search changes, it calls `recarregarDados`.
 */
@Component({
  selector: 'app-server-side-scroller',
  imports: [IonInfiniteScroll, NgTemplateOutlet, OrvSearchComponent, SituacaoComponent],
  templateUrl: './server-side-scroller.component.html',
  styleUrl: './server-side-scroller.component.scss',
})
export class ServerSideScrollerComponent implements OnChanges {
  readonly configuracaoBusca = input<ConfiguracaoBusca>();
  /** How many rows the template gets at a time; with 2 or 3 they come as the `content` of a group. */
  readonly groupRowCount = input<1 | 2 | 3>(1);
  readonly transformRowFn = input<() => unknown[]>(() => agrupar(this.linhas(), this.groupRowCount()));

  protected readonly modelo = contentChild.required(ModeloDeLinha);
  protected readonly emptyTemplate = contentChild<TemplateRef<unknown>>('emptyTemplate');
  protected readonly itens = computed(() => this.transformRowFn()());
  protected readonly chave = chave;

  private readonly contexto = inject(AppContextService);
  private readonly injector = inject(Injector);
  private readonly busca = viewChild(OrvSearchComponent);
  private readonly fim = viewChild<string, ElementRef<HTMLElement>>('fim', { read: ElementRef });

  constructor() {
    // A page that does not fill the screen leaves nothing to scroll, so the next one comes by itself.
    afterRenderEffect(() => this.continuar());
  }

  get quantidadeDados(): number {
    return this.linhas().length;
  }

  /** The rows on view, for a screen that writes them all; the argument only gives the type of a row. */
  linhasDe<T>(_configuracao: ConfiguracaoBusca<T>): T[] {
    return this.linhas() as T[];
  }

  /** The first page has answered, with rows or without. */
  get respondida(): boolean {
    return !!this.busca()?.respondida;
  }

  ngOnChanges(): void {
    const config = this.configuracaoBusca();
    if (config && !((config.quantidadePorBusca ?? 0) > 0)) {
      config.quantidadePorBusca = this.contexto.isApp ? QTDE_PADRAO_BUSCA_APP : QTDE_PADRAO_BUSCA_WEB;
    }
  }

  recarregarDados(): void {
    this.busca()?.recarregarDados();
  }

  /** Reads again as many rows as are on view, for instance after a mark that the service decides. */
  atualizarDados(): void {
    this.busca()?.atualizarDados();
  }

  /** Writes into a row that the list holds what the service now has, and draws it anew. */
  mudar<T extends object>(linha: T, mudanca: Partial<T>): void {
    this.busca()?.mudar(linha, mudanca);
  }

  protected loadData({ target }: InfiniteScrollCustomEvent): void {
    this.busca()
      ?.isLoading.pipe(
        skipWhile((carregando) => !carregando),
        filter((carregando) => !carregando),
        take(1),
      )
      .subscribe(() =>
        this.depoisDeAssentar(() => {
          void target.complete();
          this.continuar(); // the person may have come to the new end meanwhile, where nothing is left to scroll
        }),
      );
    this.busca()?.carregarMaisDados();
  }

  /** Asks for the next page where the end of the rows is on view and there may be more. */
  private continuar(): void {
    const busca = this.busca();
    const topo = this.fim()?.nativeElement.getBoundingClientRect().top ?? 0;
    if (busca?.ultimaPaginaCheia && !busca.lendo && topo > 0 && topo < innerHeight) {
      untracked(() => busca.carregarMaisDados()); // or this would run again whenever the screen's search changes
    }
  }

  /**
   * When the loading row disappears from the end of the list, the browser moves the page. That must not count as
   * scrolling, which would ask for the next page.
   */
  private depoisDeAssentar(acao: () => void): void {
    const doisQuadros = () => requestAnimationFrame(() => requestAnimationFrame(acao));
    afterNextRender(doisQuadros, { injector: this.injector });
  }

  private linhas(): unknown[] {
    return this.busca()?.filteredRows ?? [];
  }
}
