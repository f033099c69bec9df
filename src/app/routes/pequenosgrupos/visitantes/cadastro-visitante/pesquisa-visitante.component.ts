import { Component, input, output } from '@angular/core';
import { Observable } from 'rxjs';
import { Busca } from '@app/shared/edicao/busca';
import { SharedModule } from '../../../../shared/shared.module';
import { VisitanteEncontrado } from './cadastro-visitante.service';

/** Finds somebody whom the church already knows. */
@Component({
  selector: 'app-pesquisa-visitante',
  imports: [SharedModule],
  template: `
    <app-campo-busca (textoChange)="pesquisarVisitante($event)" />
    @for (visitante of busca.itens; track visitante.codigo) {
      <button type="button" class="linha" (click)="escolhido.emit(visitante)">
        <app-avatar [imgUrl]="visitante.urlFoto" />
        <span class="linha-texto">
          <strong class="linha-titulo">{{ visitante.nome }}</strong>
          @if (visitante.idade) {
            ({{ visitante.idade }}&nbsp;anos)
          }
          <small>{{ visitante.nomeIgreja }}</small>
        </span>
      </button>
    }
    <app-situacao [de]="busca">Nenhum visitante foi enconstrado</app-situacao>
  `,
})
export class PesquisaVisitanteComponent {
  readonly pesquisar = input.required<(texto: string) => Observable<VisitanteEncontrado[]>>();
  readonly escolhido = output<VisitanteEncontrado>();

  protected readonly busca = new Busca((texto) => this.pesquisar()(texto), { perguntaSemTexto: false });

  protected pesquisarVisitante(texto: string): void {
    this.busca.limpar(); // nobody may be chosen who answers another text
    this.busca.buscar(texto);
  }
}
