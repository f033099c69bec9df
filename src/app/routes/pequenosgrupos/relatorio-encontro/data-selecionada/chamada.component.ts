import { Component, input } from '@angular/core';
import { SharedModule } from '../../../../shared/shared.module';
import { ChamadaPG } from '../../encontros';
import { Passo } from '../passo';

/** The roll of a meeting. */
@Component({
  selector: 'app-chamada-pg',
  imports: [SharedModule],
  template: `
    <h2>{{ passo().descricao.titulo }}</h2>
    <p>Quem estava Presente?</p>
    @for (linha of passo().linhas(); track linha.codPessoa) {
      @let nome = linha.nomeAbreviado || linha.nome;
      <div class="linha">
        <app-avatar padrao="/assets/orvalia-banner-default.png" [imgUrl]="linha.urlFoto" [codigo]="linha.codPessoa" />
        <div class="linha-texto">
          <span class="linha-titulo">
            @if (linha.situacao === 'P') {
              <i class="las la-anchor" role="img" aria-label="Participante"></i>
            } @else if (linha.situacao === 'V') {
              <i class="las la-map-signs" role="img" aria-label="Visitante"></i>
            }
            {{ nome }}
          </span>
          <div class="linha-marca">
            <small>{{ linha.presenca ? 'Presença' : 'Falta' }}</small>
            <div class="chave" [class.lugar-vago]="linha.presenca">
              <app-chave-imediata
                [label]="'Falta justificada de ' + nome"
                [ligada]="linha.faltaJustificada"
                [gravando]="false"
                (mudou)="passo().mudar(linha, { faltaJustificada: $event })"
              />
              <small>{{ linha.faltaJustificada ? 'Justificada' : 'Não Justificada' }}</small>
            </div>
          </div>
          @if (linha.temDiscipulado) {
            <div class="chave">
              <app-chave-imediata
                travada
                [label]="'Discipulado de ' + nome"
                [ligada]="linha.discipulado"
                [gravando]="false"
              />
              <small>Discipulado</small>
            </div>
          }
        </div>
        <app-chave-imediata
          [label]="'Presença de ' + nome"
          [ligada]="linha.presenca"
          [gravando]="false"
          (mudou)="passo().mudar(linha, { presenca: $event })"
        />
      </div>
    }
  `,
  styles: `
    /* These switches take the taps of their own line only, above the one of the whole row. */
    .chave {
      position: relative;
      z-index: 1;
      display: flex;
      align-items: center;
      gap: var(--espaco-p);
      min-height: var(--toque);
    }
  `,
})
export class ChamadaComponent {
  readonly passo = input.required<Passo<ChamadaPG>>();
}
