import { computed, signal } from '@angular/core';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { ChamadaPG } from '../encontros';
import { Comparacao } from './comparacao';

export const CHAMADA = new Comparacao<ChamadaPG>(({ codPessoa }) => codPessoa, ['presenca', 'faltaJustificada']);

/**
 * The meeting that a leader reports. Group, date and roll are kept in one object, so that they never get mixed. What the
 * leader marks in the roll stays until it is saved, even if the service sends a newer roll meanwhile.
 */
export class EncontroPG {
  /** The roll as the service last answered it. */
  readonly chamadaLida = signal<ChamadaPG[]>([]);
  /** The roll with what the leader has marked. */
  readonly listaChamada = signal<ChamadaPG[]>([]);
  readonly temMarcas = computed(() => CHAMADA.mudancas(this.chamadaLida(), this.listaChamada()).length > 0);

  constructor(
    readonly codPG: number,
    readonly dataEncontro: string,
    chamada: ChamadaPG[],
  ) {
    this.receberChamada(chamada);
  }

  /** Keeps what was marked since `antes`. True when somebody is new in the roll. */
  receberChamada(chamada: ChamadaPG[], antes = this.chamadaLida()): boolean {
    const anteriores = new Set(antes.map(({ codPessoa }) => codPessoa));
    this.listaChamada.update((marcada) => CHAMADA.aplicar(chamada, CHAMADA.mudancas(antes, marcada)));
    this.chamadaLida.set(chamada);
    return chamada.some(({ codPessoa }) => !anteriores.has(codPessoa));
  }

  marcar({ codPessoa }: ChamadaPG, marca: Partial<ChamadaPG>): void {
    this.listaChamada.update((chamada) =>
      chamada.map((linha) => (linha.codPessoa === codPessoa ? { ...linha, ...marca } : linha)),
    );
  }
}

export const ENCONTRO_PG = tipoDeRegistro<EncontroPG>();
