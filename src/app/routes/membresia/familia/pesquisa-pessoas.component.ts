import { Component, input, output, signal } from '@angular/core';
import { Observable } from 'rxjs';
import { Busca } from '@app/shared/edicao/busca';
import { SharedModule } from '../../../shared/shared.module';
import { PessoaEncontrada } from './familia.service';

/**
 * Finds a person of the church by name; once chosen, the bar shows the name and the cards go. The keyboard's "search"
 * key only searches: it must not send the form around the bar, which still holds the former choice.
 */
@Component({
  selector: 'app-pesquisa-pessoas',
  imports: [SharedModule],
  template: `
    <ion-searchbar
      showCancelButton="focus"
      cancelButtonText="Cancelar"
      [placeholder]="placeholder()"
      [value]="texto()"
      (ionInput)="buscar($event.detail.value)"
      (keydown.enter)="$event.preventDefault()"
    />
    @for (pessoa of busca.itens; track pessoa.codigo) {
      <button type="button" class="linha eventcard" (click)="escolher(pessoa)">
        <span class="linha-texto">
          <strong>{{ pessoa.nome }}</strong> (Cod. {{ pessoa.codigo }})
          <small>{{ pessoa.descArrolamento }}</small>
        </span>
      </button>
    }
    @if (busca.vazia) {
      <div class="linha sem-conteudo">Nenhuma pessoa encontrada.</div>
    }
  `,
})
export class PesquisaPessoasComponent {
  readonly placeholder = input.required<string>();
  readonly pesquisar = input.required<(texto: string) => Observable<PessoaEncontrada[] | null>>();
  readonly escolhida = output<PessoaEncontrada>();

  protected readonly busca = new Busca((texto) => this.pesquisar()(texto));
  protected readonly texto = signal('');

  protected buscar(texto?: string | null): void {
    this.texto.set(texto ?? '');
    this.busca.buscar(texto);
  }

  protected escolher(pessoa: PessoaEncontrada): void {
    this.busca.limpar();
    this.texto.set(pessoa.nome);
    this.escolhida.emit(pessoa);
  }
}
