import { computed, signal } from '@angular/core';
import { tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { ChamadaPG } from '../encontros';

type Marca = Partial<Pick<ChamadaPG, 'presenca' | 'faltaJustificada'>>;
export type Marcas = ReadonlyMap<number, Marca>;

const muda = (linha: ChamadaPG, marca: Marca) =>
  (['presenca', 'faltaJustificada'] as const).some((campo) => campo in marca && !!marca[campo] !== !!linha[campo]);
const comMarcas = (chamada: ChamadaPG[], marcas: Marcas) =>
  chamada.map((linha) => ({ ...linha, ...marcas.get(linha.codPessoa) }));

/**
 * The meeting that a leader reports. Group, date and roll are kept in one object, so that they never get mixed. What the
 * leader marks in the roll stays until it is saved, even if the service sends a newer roll meanwhile.
 */
export class EncontroPG {
  private readonly recebida = signal<ChamadaPG[]>([]);
  private readonly marcadas = signal<Marcas>(new Map());

  readonly marcas = this.marcadas.asReadonly();
  readonly listaChamada = computed(() => comMarcas(this.recebida(), this.marcas()));
  readonly temMarcas = computed(() => this.marcas().size > 0);

  constructor(
    readonly codPG: number,
    readonly dataEncontro: string,
    chamada: ChamadaPG[],
  ) {
    this.recebida.set(chamada);
  }

  /** True when somebody is new in the roll. */
  receberChamada(chamada: ChamadaPG[]): boolean {
    const anteriores = new Set(this.recebida().map(({ codPessoa }) => codPessoa));
    this.recebida.set(chamada);
    return chamada.some(({ codPessoa }) => !anteriores.has(codPessoa));
  }

  marcar({ codPessoa }: ChamadaPG, marca: Marca): void {
    this.marcadas.update((marcas) => new Map(marcas).set(codPessoa, { ...marcas.get(codPessoa), ...marca }));
  }

  /** Makes marks again that were sent once and not saved. True when the roll has changed by it. */
  repor(porSalvar: Marcas = new Map()): boolean {
    const repostas = this.recebida().flatMap((linha) => {
      const marca = porSalvar.get(linha.codPessoa);
      return marca && !this.marcas().has(linha.codPessoa) && muda(linha, marca)
        ? [[linha.codPessoa, marca] as const]
        : [];
    });
    this.marcadas.update((marcas) => new Map([...marcas, ...repostas]));
    return repostas.length > 0;
  }

  /** Call it when the roll is sent, and call the function that it returns once the roll is saved. */
  gravarMarcas(): () => void {
    const enviadas = this.marcas();
    return () => {
      this.recebida.update((chamada) => comMarcas(chamada, enviadas));
      this.marcadas.update(
        (marcas) => new Map([...marcas].filter(([pessoa, marca]) => marca !== enviadas.get(pessoa))),
      );
    };
  }
}

export const ENCONTRO_PG = tipoDeRegistro<EncontroPG>();
