import { Component, input, output, signal } from '@angular/core';
import { Observable } from 'rxjs';
import { Busca } from '@app/shared/leitura/busca';
import { SharedModule } from '../../../shared/shared.module';
import { PessoaEncontrada } from './familia.service';

/** Finds a person of the church by name; after a choice, the bar shows the name and the results disappear. */
@Component({
  selector: 'app-pesquisa-pessoas',
  imports: [SharedModule],
  template: `
    <app-campo-busca
      [placeholder]="placeholder()"
      [(texto)]="texto"
      (textoChange)="busca.buscar($event)"
      (ionInput)="digitou.emit()"
    />
    <div class="achados" [inert]="busca.trocando">
      @for (pessoa of busca.itens; track pessoa.codigo) {
        <button type="button" class="linha eventcard" (click)="escolher(pessoa)">
          <span class="linha-texto">
            <strong>{{ pessoa.nome }}</strong> (Cod. {{ pessoa.codigo }})
            <small>{{ pessoa.descArrolamento }}</small>
          </span>
        </button>
      }
    </div>
    <app-situacao [de]="busca">Nenhuma pessoa encontrada.</app-situacao>
  `,
})
export class PesquisaPessoasComponent {
  readonly placeholder = input.required<string>();
  readonly pesquisar = input.required<(texto: string) => Observable<PessoaEncontrada[] | null>>();
  readonly escolhida = output<PessoaEncontrada>();
  /** With each key, long before the search: whoever was chosen is no longer the one whom the field names. */
  readonly digitou = output<void>();

  protected readonly busca = new Busca((texto) => this.pesquisar()(texto));
  protected readonly texto = signal('');

  protected escolher(pessoa: PessoaEncontrada): void {
    this.busca.limpar();
    this.texto.set(pessoa.nome);
    this.escolhida.emit(pessoa);
  }
}
