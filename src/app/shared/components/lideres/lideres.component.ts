import { Component, input, output } from '@angular/core';
import { Situacao, SituacaoComponent } from '../situacao/situacao.component';

export interface Lider {
  codigo: number;
  nome: string;
  descFuncao: string;
  /** Only the leaders of a ministry have a level. */
  descNivel?: string;
  celular?: string | null;
  email?: string | null;
}

/** The leaders of a group or a ministry. The screen opens a note to the one who is tapped. */
@Component({
  selector: 'app-lideres',
  imports: [SituacaoComponent],
  template: `
    @for (lider of lideres().itens; track lider.codigo) {
      <button type="button" class="linha" (click)="tocar.emit(lider)">
        <span class="linha-texto">
          @if (lider.descNivel) {
            <small>{{ lider.descNivel }}</small>
          }
          <span class="linha-titulo">{{ lider.nome }}</span>
          <small>{{ lider.descFuncao }}</small>
          @if (lider.celular) {
            <small><i class="las la-mobile-alt" aria-hidden="true"></i> {{ lider.celular }}</small>
          }
          @if (lider.email) {
            <small><i class="las la-envelope" aria-hidden="true"></i> {{ lider.email }}</small>
          }
        </span>
        <i class="las la-comment la-md" role="img" aria-label="Deixar um recado"></i>
      </button>
    }
    <app-situacao [de]="lideres()">Não foram encontrados Líderes cadastrados.</app-situacao>
  `,
  host: { class: 'tela' },
})
export class LideresComponent {
  readonly lideres = input.required<Situacao & { itens: Lider[] }>();
  readonly tocar = output<Lider>();
}
