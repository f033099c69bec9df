/*
 * Runs a search as the person types and hands the one they tap to the screen. Text that the search
 * field reports goes to `busca`, which asks through the function in `perguntar`; the list and the
 * status line below it both read that same `busca`. The rows are tracked by `codigo`, so an answer
 * must not hold the same code twice.
 */
import { Component, input, output, signal } from '@angular/core';
import { Observable } from 'rxjs';
import { Busca } from '@app/shared/leitura/busca';
import { AvatarComponent } from '../avatar/avatar.component';
import { CampoBuscaComponent } from '../campo-busca/campo-busca.component';
import { SituacaoComponent } from '../situacao/situacao.component';
import { Candidato } from './candidato.component';

/**
 * Searches the church for somebody to take into a group or a ministry:
 * `<app-procura-candidato [perguntar]="procurar" (tocar)="selecionar($event)" />`.
 */
@Component({
  selector: 'app-procura-candidato',
  imports: [AvatarComponent, CampoBuscaComponent, SituacaoComponent],
  template: `
    <app-campo-busca class="no-topo" [(texto)]="pesquisa" (textoChange)="busca.buscar($event)" />
    @for (pessoa of busca.itens; track pessoa.codigo) {
      <button type="button" class="linha" (click)="tocar.emit(pessoa)">
        <app-avatar [imgUrl]="pessoa.foto" [codigo]="pessoa.codigo" />
        <span class="linha-texto">
          <span class="linha-titulo">{{ pessoa.nome }}</span>
          <small>{{ pessoa.nomeIgreja }}</small>
        </span>
      </button>
    }
    <app-situacao [de]="busca">Pesquisa não encontrada</app-situacao>
  `,
  host: { class: 'tela' },
})
export class ProcuraCandidatoComponent<T extends Candidato> {
  /**
   * Read inside the arrow function below at each search, since a required input has no value yet
   * while the fields are set up.
   */
  readonly perguntar = input.required<(texto: string) => Observable<T[]>>();
  /**
   * Emits the whole entry in the screen's own type `T`, with its additional fields.
   */
  readonly tocar = output<T>();

  protected readonly pesquisa = signal('');
  protected readonly busca = new Busca((texto) => this.perguntar()(texto), { perguntaSemTexto: false });
}
