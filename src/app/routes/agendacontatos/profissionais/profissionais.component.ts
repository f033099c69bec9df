import { Component, inject } from '@angular/core';
import { ContatosComponent } from '@app/shared/components/contatos/contatos.component';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { SharedModule } from '../../../shared/shared.module';
import { BuscaDeContatos } from '../busca-de-contatos';
import { ContatoProfissional } from '../contatos';

@Component({
  selector: 'app-profissionais',
  imports: [ContatosComponent, SharedModule],
  templateUrl: './profissionais.component.html',
})
export default class ProfissionaisComponent {
  /** Whatever was typed is searched for among the professions. */
  protected readonly busca = new BuscaDeContatos<ContatoProfissional>('/ListarProfissionais', 'Profissao');

  private readonly link = inject(LinkNavigationService);

  protected abrirSite(url: string): void {
    this.link.open(url.includes('://') ? url : `http://${url}`);
  }
}
