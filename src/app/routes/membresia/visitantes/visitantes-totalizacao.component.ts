import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { OrvDateService } from '@core/dates/orv-date.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { VisitanteSelecionarCultoComponent } from './visitante-selecionar-culto.component';
import { TotalizacaoVisitantesMes, VisitanteService } from './visitante.service';
import { VisitantesDetalhesMensalComponent } from './visitantes-detalhes-mensal.component';

@Component({
  selector: 'app-visitantes-totalizacao',
  imports: [SharedModule, TitleCasePipe],
  template: `
    <ion-content>
      <app-titulo>
        Visitantes em: {{ anoReferencia() }}
        <ion-button class="btn-fill-titulo" (click)="selecionarCulto()">
          <i class="las la-plus mr-2" aria-hidden="true"></i>Novo
        </ion-button>
      </app-titulo>
      <div class="tela">
        <div class="anos">
          <ion-button (click)="anoAnterior()">Ano Anterior</ion-button>
          <ion-button (click)="anoAtual()">Ano atual</ion-button>
        </div>
        @for (total of dadosTotalizacao.itens; track total.codigoMes) {
          <button type="button" class="linha" (click)="verVisitantes(total)">
            <span class="linha-texto">
              <strong class="linha-titulo">{{ total.descricaoMes | titlecase }}</strong>
              <span class="total">
                Celebrações <span class="selo">{{ total.totalCadastrosCulto }}</span>
              </span>
              <span class="total">
                {{ descricaoPg() }} <span class="selo">{{ total.totalCadastrosPg }}</span>
              </span>
            </span>
          </button>
        }
        <app-situacao [de]="dadosTotalizacao" aguarde="Totalizando visitantes...">
          Nenhum visitante foi registrado em {{ anoReferencia() }}.
        </app-situacao>
      </div>
    </ion-content>
  `,
  styles: `
    .anos {
      position: sticky;
      top: 0;
      z-index: 1;
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--espaco-p);
      background: var(--background-conteudo-geral);
    }
    .total {
      display: flex;
      align-items: center;
      justify-content: space-between;
      margin-top: 6px;
    }
  `,
})
export default class VisitantesTotalizacaoComponent implements ViewWillEnter {
  private readonly service = inject(VisitanteService);
  private readonly contexto = inject(AppContextService);
  private readonly datas = inject(OrvDateService);
  private readonly dialogo = inject(DialogoService);

  protected readonly anoReferencia = signal(this.datas.hoje.getFullYear());
  protected readonly dadosTotalizacao = new ListaDaTela((ano: number) => this.service.obterTotalizacaoVisitante(ano));
  protected readonly descricaoPg = computed(() => this.contexto.getTranslatedMenuTitle('descPequenosGrupos'));

  /** Reads on every entry, because a visitor may just have been registered on another screen. */
  ionViewWillEnter(): void {
    this.carregarTotalizacoes();
  }

  protected anoAnterior(): void {
    this.anoReferencia.update((ano) => ano - 1);
    this.carregarTotalizacoes();
  }

  protected anoAtual(): void {
    const ano = this.datas.hoje.getFullYear();
    if (ano !== this.anoReferencia()) {
      this.anoReferencia.set(ano);
      this.carregarTotalizacoes();
    }
  }

  protected verVisitantes(dadosTotalizacao: TotalizacaoVisitantesMes): void {
    const anoReferencia = this.anoReferencia();
    void this.dialogo.modal(VisitantesDetalhesMensalComponent, { dadosTotalizacao, anoReferencia });
  }

  protected selecionarCulto(): void {
    void this.dialogo.modal(VisitanteSelecionarCultoComponent, {}, 'meia');
  }

  private carregarTotalizacoes(): void {
    this.dadosTotalizacao.ler(this.anoReferencia());
  }
}
