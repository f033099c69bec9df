import { Component, inject, input, output } from '@angular/core';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { EnderecoDoLugarComponent } from '../endereco-do-lugar.component';
import { ICONE_PESSOA, PessoaProxima } from './pessoas-proximas.service';

/** The content of the map's window: a place, and the person who lives there. */
@Component({
  selector: 'app-janela-pessoa',
  imports: [EnderecoDoLugarComponent],
  templateUrl: './janela-pessoa.component.html',
  styles: `
    a {
      min-height: 24px;
      color: inherit;
    }
    .linha-detalhe {
      margin-top: 4px;
    }
    button {
      width: 100%;
      margin-top: var(--espaco-p);
    }
  `,
})
export class JanelaPessoaComponent {
  readonly pessoa = input.required<PessoaProxima>();
  readonly convidar = output<void>();

  protected readonly ICONE_PESSOA = ICONE_PESSOA;
  private readonly link = inject(LinkNavigationService);

  protected ligar(evento: Event, numero: string): void {
    evento.preventDefault();
    this.link.ligar(numero);
  }
}
