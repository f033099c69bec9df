import { Component, inject } from '@angular/core';
import { Busca } from '@app/shared/edicao/busca';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { Opcao } from '@app/shared/entidades/opcao';
import { SharedModule } from '../../../../shared/shared.module';
import { ProfissionalService } from '../profissional.service';

@Component({
  selector: 'app-modal-profissao',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Pesquisar profissão" (fechar)="closeModal()" />
    <ion-content>
      <ion-searchbar placeholder="Pesquise a profissão" (ionInput)="buscarProfissao($event.detail.value)" />
      @for (profissao of busca.itens; track profissao.codigo) {
        <button type="button" class="linha eventcard" (click)="closeModal(profissao)">
          <span class="linha-texto text-center">{{ profissao.descricao }}</span>
        </button>
      }
      @if (busca.vazia) {
        <div class="linha sem-conteudo">Nenhuma profissão encontrada.</div>
      }
    </ion-content>
  `,
})
export class ModalProfissaoComponent {
  private readonly service = inject(ProfissionalService);
  private readonly fechar = fecharModal();

  protected readonly busca = new Busca((texto) => this.service.buscarProfissao(texto), 0);

  /** An emptied field leaves the last list on the screen. */
  protected buscarProfissao(pesquisa?: string | null): void {
    if (pesquisa) {
      this.busca.buscar(pesquisa);
    }
  }

  protected closeModal(profissaoSelecionada?: Opcao): void {
    this.fechar({ profissaoSelecionada });
  }
}
