import { Component, inject } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { Opcao } from '@app/shared/entidades/opcao';
import { Busca } from '@app/shared/leitura/busca';
import { SharedModule } from '../../../../shared/shared.module';
import { ProfissionalService } from '../profissional.service';

@Component({
  selector: 'app-modal-profissao',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Pesquisar profissão" (fechar)="closeModal()" />
    <ion-content>
      <app-campo-busca placeholder="Pesquise a profissão" [pausa]="0" (textoChange)="buscarProfissao($event)" />
      <div class="achados" [inert]="busca.trocando">
        @for (profissao of busca.itens; track profissao.codigo) {
          <button type="button" class="linha eventcard" (click)="closeModal(profissao)">
            <span class="linha-texto text-center">{{ profissao.descricao }}</span>
          </button>
        }
      </div>
      <app-situacao [de]="busca">Nenhuma profissão encontrada.</app-situacao>
    </ion-content>
  `,
})
export class ModalProfissaoComponent {
  readonly fechar = fecharModal<{ profissaoSelecionada?: Opcao }>();

  private readonly service = inject(ProfissionalService);

  protected readonly busca = new Busca((texto) => this.service.buscarProfissao(texto));

  /** An emptied field leaves the last list on the screen. */
  protected buscarProfissao(pesquisa: string): void {
    if (pesquisa) {
      this.busca.buscar(pesquisa);
    }
  }

  protected closeModal(profissaoSelecionada?: Opcao): void {
    this.fechar({ profissaoSelecionada });
  }
}
