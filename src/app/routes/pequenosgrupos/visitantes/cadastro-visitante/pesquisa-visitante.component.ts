import { Component, input, output } from '@angular/core';
import { Observable } from 'rxjs';
import { CartaoPessoaComponent } from '@app/shared/components/cartao-pessoa/cartao-pessoa.component';
import { Busca } from '@app/shared/leitura/busca';
import { SharedModule } from '../../../../shared/shared.module';
import { VisitanteEncontrado } from './cadastro-visitante.service';

/** Searches for somebody whom the church already knows. */
@Component({
  selector: 'app-pesquisa-visitante',
  imports: [CartaoPessoaComponent, SharedModule],
  template: `
    <app-campo-busca (textoChange)="busca.buscar($event)" />
    @for (visitante of busca.itens; track visitante.codigo) {
      <app-cartao-pessoa
        acoes
        [foto]="visitante.urlFoto"
        [nome]="visitante.nome"
        [idade]="visitante.idade"
        (tocar)="escolhido.emit(visitante)"
      >
        <small>{{ visitante.nomeIgreja }}</small>
        <i fim class="las la-plus" aria-hidden="true"></i>
      </app-cartao-pessoa>
    }
    <app-situacao [de]="busca">Nenhum visitante foi enconstrado</app-situacao>
  `,
})
export class PesquisaVisitanteComponent {
  readonly pesquisar = input.required<(texto: string) => Observable<VisitanteEncontrado[]>>();
  readonly escolhido = output<VisitanteEncontrado>();

  protected readonly busca = new Busca((texto) => this.pesquisar()(texto), { perguntaSemTexto: false });
}
