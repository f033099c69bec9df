import { inject, Injectable } from '@angular/core';
import { map, Observable, switchMap, tap } from 'rxjs';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { antesDeGravar, recusaFalha } from '@app/shared/infra/requisicoes/requisicoes';
import { daPessoa } from '@app/shared/infra/sessao/da-pessoa';
import { OfertaPG, PerguntaRespostaPG } from '../../encontros';
import { PequenosGruposService } from '../../pequenosgrupos.service';
import { Comparacao, Mudanca } from '../comparacao';
import { CHAMADA, EncontroPG } from '../encontro-pg';
import { PERGUNTAS } from './questionario';

type Encontro = Pick<EncontroPG, 'codPG' | 'dataEncontro'>;
type Valor = Pick<OfertaPG, 'valorOferta'>;

/** The rows of a step as they were saved, and the answer of the service. */
export interface Envio<T> {
  salvas: T[];
  resposta: string;
}

/** The amount as a list of one, so that it is compared like the rows of the other steps. */
export const valorDe = (oferta: Valor | null): Valor[] => [{ valorOferta: oferta?.valorOferta ?? 0 }];

const chave = ({ codPG, dataEncontro }: Encontro) => `${codPG} ${dataEncontro}`;

/** One step of the report. What a leader has changed in it is kept for each meeting, from its sending until it is saved. */
class PassoPorSalvar<T extends object> {
  private readonly todas = daPessoa(() => new Map<string, Mudanca<T>[]>());
  private readonly toast = inject(ToastService);

  constructor(
    private readonly linhas: Comparacao<T>,
    private readonly deVolta: string,
    private readonly ler: (encontro: Encontro) => Observable<T[]>,
    private readonly gravar: (encontro: Encontro, linhas: T[]) => Observable<string>,
  ) {}

  /** Puts what was changed since `lidas` onto what the service holds by now. */
  enviar(encontro: Encontro, lidas: T[], escritas: T[]): Observable<Envio<T>> {
    const todas = this.todas();
    const mudancas = this.linhas.mudancas(lidas, escritas, todas.get(chave(encontro)));
    todas.set(chave(encontro), mudancas);
    return this.ler(encontro).pipe(
      antesDeGravar(),
      map((agora) => this.linhas.aplicar(agora, mudancas)),
      switchMap((salvas) => {
        const resposta$ = this.gravar(encontro, salvas).pipe(recusaFalha());
        return resposta$.pipe(map((resposta) => ({ salvas, resposta })));
      }),
      // Something newer may have been sent meanwhile.
      tap(() => todas.get(chave(encontro)) === mudancas && todas.delete(chave(encontro))),
    );
  }

  /** Gives the rows of the service with what was not saved, and tells the leader so. */
  repor(encontro: Encontro, lidas: T[]): T[] {
    const guardadas = this.todas().get(chave(encontro)) ?? [];
    const mudancas = this.linhas.aindaPorSalvar(guardadas, lidas);
    if (mudancas.length < guardadas.length) {
      this.todas().set(chave(encontro), mudancas);
    }
    if (mudancas.length) {
      void this.toast.showNotificationMessage(this.deVolta);
    }
    return this.linhas.aplicar(lidas, mudancas);
  }

  esquecer(encontro: Encontro): void {
    this.todas().delete(chave(encontro));
  }
}

/**
 * Saves the steps of a report. Two leaders may have the same one open: of each step only what was changed here is saved,
 * and the rest stays as the service holds it. What could not be saved after the report was closed, or because the session
 * has ended, is back at the next opening, unless somebody has saved something newer.
 */
@Injectable({ providedIn: 'root' })
export class RelatorioPorSalvarService {
  private readonly service = inject(PequenosGruposService);

  readonly chamada = new PassoPorSalvar(
    CHAMADA,
    'As presenças que não foram salvas estão de volta. Conclua o relatório para enviá-las.',
    ({ codPG, dataEncontro }) => this.service.obterListaChamadaPg(codPG, dataEncontro),
    ({ dataEncontro }, chamada) => this.service.salvarPresencaPG(dataEncontro, chamada),
  );
  readonly respostas = new PassoPorSalvar<PerguntaRespostaPG>(
    PERGUNTAS,
    'As respostas do questionário que não foram salvas estão de volta. Conclua o relatório para enviá-las.',
    ({ codPG, dataEncontro }) => this.service.obterPerguntaRespostaPG(dataEncontro, codPG),
    ({ codPG, dataEncontro }, respostas) => this.service.salvarRespostasPG(codPG, dataEncontro, respostas),
  );
  readonly oferta = new PassoPorSalvar<Valor>(
    new Comparacao(() => '', ['valorOferta']),
    'A oferta que não foi salva está de volta. Conclua o relatório para enviá-la.',
    ({ codPG, dataEncontro }) => this.service.obterOfertaPG(codPG, dataEncontro).pipe(map(valorDe)),
    ({ codPG, dataEncontro }, [{ valorOferta }]) => this.service.salvarOfertaPG(codPG, dataEncontro, valorOferta),
  );
}
