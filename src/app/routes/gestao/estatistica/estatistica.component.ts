import { Component, computed, effect, inject, linkedSignal, signal, untracked } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { appsOutline, cashOutline, listOutline, peopleOutline } from 'ionicons/icons';
import { OrvDateService } from '@core/dates/orv-date.service';
import { itensDaLista, SelectItemSelecao } from '@core/enums/select-item-selecao';
import { DadosDoGrafico, emUmaSerie, organizarDadosGrafico } from '@app/shared/components/grafico/dados-do-grafico';
import { GraficoComponent } from '@app/shared/components/grafico/grafico.component';
import { EscolhaComponent } from '@app/shared/components/inputs/escolha.component';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { EstatisticaService } from './estatistica.service';
import { GERAL, GRAFICOS, MINISTERIOS, PEQUENOS_GRUPOS } from './graficos';
import { ModalGraficoTelaCheiaComponent } from './modal-grafico-tela-cheia.component';

/** The figures of a church, in charts. */
@Component({
  selector: 'app-estatistica',
  imports: [EscolhaComponent, GraficoComponent, SharedModule],
  templateUrl: './estatistica.component.html',
  styles: `
    .selos {
      justify-content: center;
    }
    .linhas {
      height: 400px;
    }
    .grupo {
      gap: var(--espaco);
      margin: 0;
    }
    .linha-botao {
      flex: none;
    }
  `,
})
export default class EstatisticaComponent implements ViewWillEnter {
  protected readonly PEQUENOS_GRUPOS = PEQUENOS_GRUPOS;
  protected readonly MINISTERIOS = MINISTERIOS;
  protected readonly filtroSelecionado = signal(GERAL);

  private readonly contexto = inject(AppContextService);
  private readonly datas = inject(OrvDateService);
  private readonly dialogo = inject(DialogoService);
  private readonly service = inject(EstatisticaService);
  protected readonly igrejas = new ListaDaTela(() => this.service.obterIgrejas());
  protected readonly dados = new LeituraDaTela((codIgreja: number | string) =>
    this.service.obterEstatistica(codIgreja),
  );
  protected readonly igrejaItens = computed(() => itensDaLista(this.igrejas.itens, 'codigo', 'nome') ?? []);
  /** The first church until another is chosen, which then stays chosen when the churches are read again. */
  protected readonly codIgreja = linkedSignal<SelectItemSelecao[], SelectItemSelecao['id'] | undefined>({
    source: this.igrejaItens,
    computation: (itens, antes) => (itens.find(({ id }) => id === antes?.value) ?? itens[0])?.id,
  });
  /** The charts of all tabs. */
  private readonly desenhos = computed(() => {
    const dados = this.dados.valor;
    return GRAFICOS.map(({ chave, linhas, ...grafico }) => {
      const tabela = organizarDadosGrafico(dados && String(dados[chave]));
      const desenho: DadosDoGrafico = linhas ? { ...tabela, data: tabela.data.slice(0, linhas) } : emUmaSerie(tabela);
      return { ...grafico, chave, emLinhas: !!linhas, dados: desenho };
    });
  });
  protected readonly graficos = computed(() => this.desenhos().filter(({ aba }) => aba === this.filtroSelecionado()));

  constructor() {
    effect(() => {
      const codIgreja = this.codIgreja();
      if (codIgreja !== undefined) {
        untracked(() => this.dados.ler(codIgreja));
      }
    });
  }

  protected get descricoes(): Record<number, string> {
    return {
      [PEQUENOS_GRUPOS]: this.contexto.getTranslatedMenuTitle('descPequenosGrupos'),
      [MINISTERIOS]: this.contexto.getTranslatedMenuTitle('descMinisterio'),
    };
  }

  protected get abas() {
    return [
      { texto: 'Geral', icone: appsOutline },
      { texto: this.descricoes[PEQUENOS_GRUPOS], icone: peopleOutline, nome: 'Pequenos grupos' },
      { texto: this.descricoes[MINISTERIOS], icone: listOutline, nome: 'Ministérios' },
      { texto: 'Financeiro', icone: cashOutline },
    ];
  }

  ionViewWillEnter(): void {
    if (this.igrejas.itens.length) {
      this.dados.reler();
    } else {
      this.igrejas.ler();
    }
  }

  protected atualizadas(data: string): string {
    return this.datas.formatShort(data, 'dd/MM/yyyy HH:mm');
  }

  protected titulo({ titulo, aba }: { titulo: string; aba: number }): string {
    return titulo.replace('{}', () => this.descricoes[aba]);
  }

  protected mostrarGraficoTelaCheia(grafico: DadosDoGrafico): void {
    void this.dialogo.modal(ModalGraficoTelaCheiaComponent, { grafico }, 'cheia');
  }
}
