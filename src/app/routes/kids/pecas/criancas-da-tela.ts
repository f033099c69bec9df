import { computed, inject } from '@angular/core';
import { map, Observable } from 'rxjs';
import { Escritas } from '@core/requests/escritas';
import { aoVoltarNoutroDia } from '@app/shared/infra/telefone/de-volta';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { KidsCrianca } from '../entidades/kids-crianca';

/**
 * Children to choose from. Who is chosen, and what became of their check-in, stays when the list is read again: on a slow
 * connection people go on choosing meanwhile. On another day nobody is chosen any more, because who came last Sunday may be at
 * home now. Where `chave` is the code of a check-in, that needs no care: another day has other codes.
 */
export class CriancasDaTela<T extends KidsCrianca> extends ListaDaTela<T> {
  /** Somebody is chosen who is not checked in yet. */
  readonly porEnviar = computed(() =>
    // Not tried yet, or refused: only `false` says that the child is checked in.
    this.itens.some(({ imprimir, recusada }) => imprimir && recusada !== false),
  );

  /** `chave` is the field that tells the children apart, or their check-ins. */
  constructor(
    perguntar: () => Observable<T[]>,
    private readonly chave: keyof T = 'codigo',
  ) {
    super(() => perguntar().pipe(map((lidas) => this.comMarcas(lidas))));
    const escritas = inject(Escritas);
    aoVoltarNoutroDia(() => {
      if (chave === 'codigo') {
        this.limparMarcas();
      }
      escritas.relerTudo.next();
    });
  }

  /** Clears the selection and the results, for a new visit. */
  limparMarcas(): void {
    this.mudarValor((criancas) =>
      criancas.map((crianca) => ({
        ...crianca,
        imprimir: undefined,
        codSala: undefined,
        retornoCheckin: undefined,
        recusada: undefined,
      })),
    );
  }

  private comMarcas(lidas: T[]): T[] {
    const anteriores = new Map(this.itens.map((crianca) => [crianca[this.chave], crianca]));
    return lidas.map((crianca) => {
      const { imprimir, codSala, retornoCheckin, recusada } = anteriores.get(crianca[this.chave]) ?? {};
      return { ...crianca, imprimir, codSala, retornoCheckin, recusada };
    });
  }
}
