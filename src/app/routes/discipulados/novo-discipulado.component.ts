import { Component, inject, signal } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { textoDaResposta } from '@app/shared/infra/requisicoes/requisicoes';
import { Busca } from '@app/shared/leitura/busca';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../shared/shared.module';
import { DiscipuladosModel, DiscipuladosService } from './discipulados.service';
import { DiscipuloComponent } from './discipulo.component';

/** Finds somebody to disciple. Choosing the kind of discipleship saves it at once. */
@Component({
  selector: 'app-novo-discipulado',
  imports: [DiscipuloComponent, SharedModule],
  template: `
    <app-cabecalho-modal titulo="Novo discipulado" (fechar)="fechar()" />
    <ion-content>
      <div class="tela">
        <app-campo-busca
          class="no-topo"
          placeholder="Pesquise pelo nome do discipulando"
          [pausa]="400"
          [(texto)]="search"
          (textoChange)="busca.buscar($event)"
        />
        <div class="achados" [inert]="busca.trocando">
          @for (pessoa of busca.itens; track pessoa.codigo) {
            <app-discipulo comCor [discipulo]="pessoa" (tocar)="escolherTipo(pessoa)" />
          }
        </div>
        <app-situacao [de]="busca" />
      </div>
    </ion-content>
  `,
})
export class NovoDiscipuladoComponent {
  readonly fechar = fecharModal<true>();
  protected readonly search = signal('');

  private readonly dialogo = inject(DialogoService);
  private readonly gravacao = new Gravacao();
  private readonly service = inject(DiscipuladosService);
  private readonly toast = inject(ToastService);
  protected readonly busca = new Busca((texto) => this.service.buscarDiscipulo(texto));
  private readonly classificacoes = new ListaDaTela(() => this.service.comboClassificacao());

  constructor() {
    this.classificacoes.ler();
  }

  protected async escolherTipo({ codigo, nome }: DiscipuladosModel): Promise<void> {
    if (!this.classificacoes.itens.length) {
      if (!this.classificacoes.lendo) {
        this.classificacoes.reler(); // asking again would drop a slow answer that is still on its way
      }
      void this.toast.showNotificationMessage('Os tipos de discipulado ainda não chegaram. Tente novamente.');
      return;
    }
    const tipo = await this.dialogo.escolher('Tipo de Discipulado', this.classificacoes.itens, nome);
    if (tipo !== undefined) {
      const inicio$ = this.dialogo.ocupado('Salvando...', this.service.salvarDiscipulado(codigo, tipo));
      this.gravacao.executar(inicio$).subscribe((resposta) => {
        void this.toast.showSuccessMessage(textoDaResposta(resposta));
        this.fechar(true);
      });
    }
  }
}
