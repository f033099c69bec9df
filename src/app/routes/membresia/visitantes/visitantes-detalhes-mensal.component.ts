import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { calendarOutline, peopleOutline } from 'ionicons/icons';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { features_membresia } from '@app/shared/infra/features/membresia';
import { PessoaEntregueService } from '@app/shared/infra/navegacao/pessoa-entregue';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { TotalizacaoVisitantesMes, VisitanteResumo, VisitanteService } from './visitante.service';

@Component({
  selector: 'app-visitantes-detalhes-mensal',
  imports: [SharedModule, TitleCasePipe],
  template: `
    <app-cabecalho-modal semBotao [titulo]="(dadosTotalizacao().descricaoMes | titlecase) + ' de ' + anoReferencia()" />
    <ion-content>
      <app-abas [abas]="abas()" [(aba)]="filtrarPor" />
      <div class="tela">
        @for (grupo of obterVisitantes(); track grupo.data) {
          <h2>{{ grupo.data | orvDate }} ({{ grupo.visitantes?.length ?? 0 }})</h2>
          @for (visitante of grupo.visitantes; track visitante.codigo) {
            <button type="button" class="linha" (click)="detalhesPessoa(visitante)">
              <app-avatar [imgUrl]="visitante.urlFoto" [codigo]="visitante.codigo" />
              <span class="linha-texto">
                <strong class="linha-titulo">{{ visitante.nome }}</strong>
                <small>{{ visitante.descArrolamento }}</small>
              </span>
            </button>
          }
        }
        <app-situacao
          [de]="visitantes"
          aguarde="obtendo visitantes ({{ dadosTotalizacao().descricaoMes }})..."
          [mostrados]="obterVisitantes()"
        >
          Não existem visitantes registrados em {{ tipo() }}!
        </app-situacao>
      </div>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" (click)="fechar()">Fechar</ion-button>
    </ion-footer>
  `,
  styles: 'h2:not(:first-child) { margin-top: var(--espaco); }',
})
export class VisitantesDetalhesMensalComponent implements OnInit {
  readonly dadosTotalizacao = input.required<TotalizacaoVisitantesMes>();
  readonly anoReferencia = input.required<number>();
  readonly fechar = fecharModal();

  private readonly service = inject(VisitanteService);
  private readonly contexto = inject(AppContextService);
  private readonly pessoas = inject(PessoaEntregueService);
  protected readonly visitantes = new LeituraDaTela((ano: number, mes: number | string) =>
    this.service.obterDetalhesMensal(ano, mes),
  );

  /** 0 for worship services, 1 for small groups. */
  protected readonly filtrarPor = signal(0);
  protected readonly obterVisitantes = computed(() => {
    const { visitantesCulto, visitantesPg } = this.visitantes.valor ?? {};
    return (this.filtrarPor() === 0 ? visitantesCulto : visitantesPg) ?? [];
  });
  protected readonly abas = computed(() => [
    { texto: 'Celebrações', icone: calendarOutline },
    { texto: this.descricaoPg(), nome: 'Pequenos grupos', icone: peopleOutline },
  ]);
  protected readonly tipo = computed(() => (this.filtrarPor() === 0 ? 'celebração' : this.descricaoPg()));
  private readonly descricaoPg = computed(() => this.contexto.getTranslatedMenuTitle('descPequenosGrupos'));

  ngOnInit(): void {
    this.visitantes.ler(this.anoReferencia(), this.dadosTotalizacao().codigoMes);
  }

  protected async detalhesPessoa({ codigo }: VisitanteResumo): Promise<void> {
    await this.pessoas.abrirPessoa(features_membresia.pessoaDados.url, { codigo });
    this.fechar();
  }
}
