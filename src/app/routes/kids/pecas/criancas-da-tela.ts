import { map, Observable } from 'rxjs';
import { listaOuFalha } from '@core/search/respostas';
import { ListaDaTela } from '@app/shared/edicao/lista-da-tela';
import { KidsCrianca } from '../entidades/kids-crianca';

/**
 * A list of children to select from. When it is read again, the selection and the results of check-ins stay, because on
 * a slow connection people go on selecting meanwhile.
 */
export class CriancasDaTela<T extends KidsCrianca, Pergunta extends unknown[] = []> extends ListaDaTela<T, Pergunta> {
  constructor(perguntar: (...pergunta: Pergunta) => Observable<T[] | null>) {
    super((...pergunta) =>
      perguntar(...pergunta).pipe(
        map(listaOuFalha),
        map((lidas) => lidas && this.comMarcas(lidas)),
      ),
    );
  }

  /** Clears the selection and the results, for a new visit. */
  limparMarcas(): void {
    this.atualizar((criancas) =>
      criancas.map((crianca) => ({ ...crianca, imprimir: undefined, retornoCheckin: undefined })),
    );
  }

  private comMarcas(lidas: T[]): T[] {
    const anteriores = new Map(this.itens.map((crianca) => [crianca.codigo, crianca]));
    return lidas.map((crianca) => {
      const { imprimir, retornoCheckin } = anteriores.get(crianca.codigo) ?? {};
      return { ...crianca, imprimir, retornoCheckin };
    });
  }
}
