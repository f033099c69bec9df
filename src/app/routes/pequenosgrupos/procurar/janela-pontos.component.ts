import { Component, inject, input, output } from '@angular/core';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { PontoDoMapaPG } from '../encontros';
import { EnderecoDoLugarComponent } from '../endereco-do-lugar.component';
import { ehGrupo, ehMeuEndereco } from './pontos-do-mapa';

/** The content of the map's window: the groups at one position, each with its own buttons below. */
@Component({
  selector: 'app-janela-pontos',
  imports: [EnderecoDoLugarComponent],
  templateUrl: './janela-pontos.component.html',
  styles: `
    section + section {
      margin-top: var(--espaco);
      padding-top: var(--espaco);
      border-top: 1px solid;
    }
    small {
      display: block;
      margin-top: 4px;
    }
    a {
      min-height: 24px;
      color: inherit;
    }
    .linha-detalhe {
      margin-top: 4px;
    }
    .botoes {
      margin-top: var(--espaco-p);
    }
  `,
})
export class JanelaPontosComponent {
  readonly pontos = input.required<PontoDoMapaPG[]>();
  readonly participar = output<PontoDoMapaPG>();
  readonly indicar = output<PontoDoMapaPG>();

  protected readonly ehGrupo = ehGrupo;
  protected readonly ehMeuEndereco = ehMeuEndereco;
  private readonly link = inject(LinkNavigationService);

  protected ligar(celular: string): void {
    this.link.ligar(celular);
  }
}
