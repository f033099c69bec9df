import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { appsOutline, bookmarkOutline, bookOutline } from 'ionicons/icons';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { BibliaReferencias } from './biblia-referencias';
import { BibliaService, LivroBiblia } from './biblia.service';

export interface Passagem {
  livro: LivroBiblia;
  capitulo: number;
  versiculo: number;
}

const { Livro, Capitulo, Versiculo } = BibliaReferencias;
const ate = (ultimo = 0) => Array.from({ length: ultimo }, (_, indice) => indice + 1);

/** The person chooses a book, then a chapter, then a verse. */
@Component({
  selector: 'app-modal-biblia-filtro',
  imports: [SharedModule],
  templateUrl: './modal-biblia-filtro.component.html',
  styleUrl: './modal-biblia-filtro.component.scss',
})
export class ModalBibliaFiltroComponent {
  readonly versao = input.required<string>();
  readonly livroAtual = input<LivroBiblia>();
  readonly fechar = fecharModal<Passagem>();

  protected readonly passos = BibliaReferencias;
  protected readonly abas = [
    { texto: 'Livros', icone: bookOutline },
    { texto: 'Capítulos', icone: appsOutline },
    { texto: 'Versículos', icone: bookmarkOutline },
  ];
  protected readonly passo = signal<number>(Livro);
  protected readonly pesquisa = signal('');
  protected readonly livro = linkedSignal(() => this.livroAtual());
  protected readonly numero = signal<number | undefined>(undefined);

  private readonly service = inject(BibliaService);
  private readonly toast = inject(ToastService);
  protected readonly livros = new ListaDaTela(() => this.service.obterLivros());
  protected readonly capitulo = new LeituraDaTela((livro: string, numero: number) =>
    this.service.obterCapitulos(this.versao(), livro, numero),
  );
  protected readonly capitulos = computed(() => ate(this.livro()?.chapters));
  protected readonly versiculos = computed(() => ate(this.capitulo.valor?.chapter.verses));

  constructor() {
    this.livros.ler();
  }

  protected mudarPasso(passo: number): void {
    if (passo > Livro && !this.livro()) {
      void this.toast.showNotificationMessage('Selecione um livro.');
    } else if (passo === Versiculo && !this.numero()) {
      void this.toast.showNotificationMessage('Selecione um capítulo.');
      this.passo.set(Capitulo);
    } else {
      this.passo.set(passo);
    }
  }

  protected selecionarLivro(livro: LivroBiblia): void {
    this.livro.set(livro);
    this.numero.set(undefined);
    this.passo.set(Capitulo);
  }

  protected selecionarCapitulo(livro: LivroBiblia, numero: number): void {
    this.numero.set(numero);
    this.capitulo.ler(livro.abbrev.pt, numero);
    this.passo.set(Versiculo);
  }

  protected selecionarVersiculo(versiculo: number): void {
    const [livro, capitulo] = [this.livro(), this.numero()];
    if (livro && capitulo) {
      this.fechar({ livro, capitulo, versiculo });
    }
  }

  /** A missing chapter or verse means the first. Without any choice, the passage on view stays. */
  protected concluir(livro: LivroBiblia): void {
    const escolheu = this.numero() || this.passo() !== Livro || livro !== this.livroAtual();
    this.fechar(escolheu ? { livro, capitulo: this.numero() ?? 1, versiculo: 1 } : undefined);
  }
}
