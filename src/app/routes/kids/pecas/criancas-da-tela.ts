import { map, Observable } from 'rxjs';
import { listaOuFalha } from '@core/search/respostas';
import { ListaDaTela } from '@app/shared/edicao/lista-da-tela';
import { KidsCrianca } from '../entidades/kids-crianca';

/**
 * Children who are chosen on the screen that shows them. When the same question is asked again, the choices and what
 * became of each child stay: on a slow connection somebody goes on meanwhile.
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

  /** For another visit: nothing is chosen, and nothing has happened yet. */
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
