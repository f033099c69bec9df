import { Component, inject, signal } from '@angular/core';
import { ContatosComponent } from '@app/shared/components/contatos/contatos.component';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../shared/shared.module';
import { FornecedoresService, FornecedorParceiro } from './fornecedores.service';
import { ModalDetalhesComponent } from './modal-detalhes.component';

/** The church's partners and suppliers: read once and whole, searched by name here. */
@Component({
  selector: 'app-fornecedores',
  imports: [ContatosComponent, SharedModule],
  templateUrl: './fornecedores.component.html',
})
export default class FornecedoresComponent {
  private readonly service = inject(FornecedoresService);
  private readonly dialogo = inject(DialogoService);
  private readonly link = inject(LinkNavigationService);

  protected readonly listaFornecedores = new ListaDaTela(() => this.service.obterFornecedoresParceiros());
  protected readonly busca = signal('');

  constructor() {
    this.listaFornecedores.ler();
  }

  protected enderecoCompleto({ endereco, numero, bairro, cidade, uf }: FornecedorParceiro): string {
    return [endereco, numero, bairro, cidade, uf].filter(Boolean).join(' ');
  }

  protected abrirModalDetalhes(fornecedor: FornecedorParceiro): void {
    void this.dialogo.modal(ModalDetalhesComponent, { fornecedor });
  }

  protected abrirSite(endereco: string): void {
    this.link.open(endereco);
  }
}
