import { NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  contentChild,
  ElementRef,
  inject,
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
 * A list whose rows the service hands out page by page. The screen gives the row's look with `*contentTemplate` and,
 * if it likes, the empty text: `<ng-template #emptyTemplate>`. After another choice it calls `recarregarDados`.
 */
@Component({
  selector: 'app-server-side-scroller',
  imports: [IonInfiniteScroll, NgTemplateOutlet, OrvSearchComponent, SituacaoComponent],
  templateUrl: './server-side-scroller.component.html',
  styleUrl: './server-side-scroller.component.scss',
})
export class ServerSideScrollerComponent implements OnChanges {
  readonly configuracaoBusca = input<ConfiguracaoBusca>();
  /** 2 or 3 hand the template that many rows at once, as `row.content`. */
  readonly groupRowCount = input<1 | 2 | 3>(1);
  readonly transformRowFn = input<() => unknown[]>(() => agrupar(this.linhas(), this.groupRowCount()));

  protected readonly modelo = contentChild.required(ModeloDeLinha);
  protected readonly emptyTemplate = contentChild<TemplateRef<unknown>>('emptyTemplate');
  protected readonly itens = computed(() => this.transformRowFn()());
  protected readonly chave = chave;

  private readonly contexto = inject(AppContextService);
  private readonly busca = viewChild(OrvSearchComponent);
  private readonly fim = viewChild<string, ElementRef<HTMLElement>>('fim', { read: ElementRef });

  constructor() {
    // A page that does not fill the screen leaves nothing to scroll, so the next one comes by itself.
    afterRenderEffect(() => {
      const busca = this.busca();
      const topo = this.fim()?.nativeElement.getBoundingClientRect().top ?? 0;
      if (busca?.ultimaPaginaCheia && !busca.carregando && topo > 0 && topo < innerHeight) {
        untracked(() => busca.carregarMaisDados()); // not each time that the screen's choices change
      }
    });
  }

  get quantidadeDados(): number {
    return this.linhas().length;
  }

  /** The rows on view, for a screen that writes them all; the configuration only tells the compiler what a row is. */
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

  /** Writes into a row that the list holds, and draws it anew. */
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
      .subscribe(() => void target.complete());
    this.busca()?.carregarMaisDados();
  }

  private linhas(): unknown[] {
    return this.busca()?.filteredRows ?? [];
  }
}
