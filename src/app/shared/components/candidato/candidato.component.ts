import { Component, input } from '@angular/core';
import { AvatarComponent } from '../avatar/avatar.component';

/** A person of the church who may come into a group or a ministry. */
export interface Candidato {
  codigo: number;
  nome: string;
  foto?: string | null;
  nomeIgreja: string;
  idade?: number | null;
  nomeDiscipulador?: string | null;
  descArrolamento?: string | null;
  cidade?: string | null;
  bairro?: string | null;
  /** The service's remark on a person who already belongs to the group or ministry. */
  mensagem?: string | null;
  botaoAdicionar?: boolean;
  /** The person belonged to it before, and can be taken back. */
  botaoAtivar?: boolean;
}

/** Who the person is, for the leader who takes them in; more lines, each a `<small>`, stand between the tags. */
@Component({
  selector: 'app-candidato',
  imports: [AvatarComponent],
  template: `
    @let pessoa = candidato();
    <div class="linha">
      <app-avatar [imgUrl]="pessoa.foto" [codigo]="pessoa.codigo" />
      <div class="linha-texto">
        <span class="linha-titulo">{{ pessoa.nome }}</span>
        @if ((pessoa.idade ?? 0) > 0) {
          ({{ pessoa.idade }}&nbsp;anos)
        }
        <small>{{ pessoa.nomeIgreja }}</small>
        @if (pessoa.nomeDiscipulador) {
          <small><strong>DISCIPULADOR(a)</strong> {{ pessoa.nomeDiscipulador }}</small>
        }
        @if (pessoa.descArrolamento) {
          <small><strong>ARROLAMENTO</strong> {{ pessoa.descArrolamento }}</small>
        }
        @if (pessoa.cidade) {
          <small><strong>CIDADE/BAIRRO</strong> {{ pessoa.cidade }} / {{ pessoa.bairro }}</small>
        }
        <ng-content />
      </div>
    </div>
  `,
})
export class CandidatoComponent {
  readonly candidato = input.required<Candidato>();
}
