import { Component, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { calendarOutline, closeCircleOutline, searchOutline, todayOutline, trailSignOutline } from 'ionicons/icons';
import { Acao, DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { features_membresia } from '@app/shared/infra/features/membresia';
import { features_visita } from '@app/shared/infra/features/visita';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { PessoaEntregueService } from '@app/shared/infra/navegacao/pessoa-entregue';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../shared/shared.module';
import { VISITA, Visita, VisitaService } from './visita.service';

const REALIZADAS = 1;

/** The visits that the person was asked to make. */
@Component({
  selector: 'app-visita',
  imports: [SharedModule],
  template: `
    <ion-content>
      <app-titulo />
      <app-abas [abas]="abas" [(aba)]="filtroSelecionado" />
      <div class="tela">
        @for (visita of visitas(); track visita.codVisita) {
          <button type="button" class="linha" (click)="mostrarAcoes(visita)">
            <span class="linha-texto">
              <span class="linha-titulo">{{ visita.nomeAnfitriao }}</span>
              <small>{{ visita.nome }}</small>
              <small>
                {{ visita.realizado ? 'Visita em' : 'Registrado em' }}
                <strong>{{ visita.dataRegistro | orvDate }}</strong>
                {{ visita.realizado ? 'realizado em' : 'aguardando a' }} <strong>{{ visita.diasVisita }}</strong> Dias
              </small>
            </span>
            <i class="las la-ellipsis-v acoes" aria-hidden="true"></i>
          </button>
        }
        <app-situacao [de]="todasVisitas" [mostrados]="visitas()">Não existem informações para exibição!</app-situacao>
      </div>
    </ion-content>
  `,
})
export default class VisitaComponent implements ViewWillEnter {
  protected readonly filtroSelecionado = signal(0);
  protected readonly abas = [
    { texto: 'Não realizadas', icone: todayOutline },
    { texto: 'Realizadas', icone: calendarOutline },
  ];

  private readonly dialogo = inject(DialogoService);
  private readonly entrega = inject(DataTempStorageService);
  private readonly pessoa = inject(PessoaEntregueService);
  private readonly service = inject(VisitaService);
  protected readonly todasVisitas = new ListaDaTela(() => this.service.obterListaVisita());
  /** Those that have waited longest stand first. */
  protected readonly visitas = computed(() =>
    this.todasVisitas.itens
      .filter(({ realizado }) => realizado === (this.filtroSelecionado() === REALIZADAS))
      .sort((a, b) => b.diasVisita - a.diasVisita),
  );

  ionViewWillEnter(): void {
    this.todasVisitas.ler();
  }

  protected mostrarAcoes({ codVisita, codAnfitriao, nomeAnfitriao }: Visita): void {
    const { pessoaDados } = features_membresia;
    const acoes: Acao[] = [
      { texto: 'Fechar', icone: closeCircleOutline, papel: 'destructive' },
      {
        texto: 'Ver Cadastro',
        icone: searchOutline,
        acao: () => void this.pessoa.abrirPessoa(pessoaDados.url, { codigo: codAnfitriao }),
      },
      {
        texto: 'Registrar Visita',
        icone: trailSignOutline,
        acao: () => void this.entrega.abrir(features_visita.registro.url, VISITA, { codVisita }),
      },
    ];
    void this.dialogo.acoes('Ações', acoes, { de: nomeAnfitriao });
  }
}
