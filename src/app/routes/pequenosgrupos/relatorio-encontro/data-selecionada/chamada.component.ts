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
          <div class="quem">
            <span class="linha-titulo">
              @if (linha.situacao === 'P') {
                <i class="las la-anchor" role="img" aria-label="Participante"></i>
              } @else if (linha.situacao === 'V') {
                <i class="las la-map-signs" role="img" aria-label="Visitante"></i>
              }
              {{ nome }}
            </span>
            <div class="presenca">
              <small>{{ linha.presenca ? 'Presença' : 'Falta' }}</small>
              <app-chave-imediata
                [label]="'Presença de ' + nome"
                [ligada]="linha.presenca"
                [gravando]="false"
                (mudou)="passo().mudar(linha, { presenca: $event })"
              />
            </div>
          </div>
          <div class="chave" [class.lugar-vago]="linha.presenca">
            <app-chave-imediata
              [label]="'Falta justificada de ' + nome"
              [ligada]="linha.faltaJustificada"
              [gravando]="false"
              (mudou)="passo().mudar(linha, { faltaJustificada: $event })"
            />
            <small>{{ linha.faltaJustificada ? 'Justificada' : 'Não Justificada' }}</small>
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
      </div>
    }
  `,
  styles: `
    .quem {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--espaco-p);
    }
    .linha-titulo {
      flex: 1;
      min-width: min(100%, 8rem); /* where enlarged text leaves less, the word and its switch stand below the name */
    }
    .presenca,
    .chave {
      display: flex;
      align-items: center;
      gap: var(--espaco-p);
    }
    .presenca {
      min-height: 32px; /* as high as an iPhone draws the switch */
      margin-inline-start: auto;
    }
    .presenca small {
      min-width: 3.5rem; /* both words alike, or the name would break in other places */
      text-align: end;
    }
    /* These switches take the taps of their own line only, above the one of the whole row. */
    .chave {
      position: relative;
      z-index: 1;
      width: fit-content;
      min-height: var(--toque);
      margin-inline-start: calc(-1 * var(--espaco-p));
      padding-inline-start: var(--espaco-p); /* so that a tap at the edge of the small switch is not one on the row */
    }
    /* Only the drawing is smaller: with a transform, the place for taps would shrink, too. */
    .chave app-chave-imediata {
      zoom: 0.75;
    }
  `,
})
export class ChamadaComponent {
  readonly passo = input.required<Passo<ChamadaPG>>();
}
