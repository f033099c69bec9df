import { inject, Injectable } from '@angular/core';
import { map, Observable, switchMap, tap } from 'rxjs';
import { convertToNumberCurrency } from '@core/masks/valor';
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

/**
 * The amount, of the service or of the field, as a list of one, so that it is compared like the rows of the other steps.
 * The field has no fractions of a cent, so they are no difference.
 */
export const valorDe = (oferta: { valorOferta: string | number | null } | null): Valor[] => [
  { valorOferta: Number(convertToNumberCurrency(oferta?.valorOferta).toFixed(2)) },
];

const chave = ({ codPG, dataEncontro }: Encontro) => `${codPG} ${dataEncontro}`;

/**
 * One step of the report. For each meeting it keeps what a leader has sent, until that is saved, and what they have left
 * unsent in a closed report, until they open it again.
 */
class PassoPorSalvar<T extends object> {
  private readonly todas = new Map<string, Mudanca<T>[]>();
  private readonly toast = inject(ToastService);

  constructor(
    private readonly linhas: Comparacao<T>,
    private readonly deVolta: string,
    private readonly ler: (encontro: Encontro) => Observable<T[]>,
    private readonly gravar: (encontro: Encontro, linhas: T[]) => Observable<string>,
  ) {}

  /** Puts what was changed since `lidas` onto what the service holds by now. */
  enviar(encontro: Encontro, lidas: T[], escritas: T[]): Observable<Envio<T>> {
    const mudancas = this.guardar(encontro, lidas, escritas);
    return this.ler(encontro).pipe(
      antesDeGravar(),
      map((agora) => this.linhas.aplicar(agora, mudancas)),
      switchMap((salvas) => {
        const resposta$ = this.gravar(encontro, salvas).pipe(recusaFalha());
        return resposta$.pipe(map((resposta) => ({ salvas, resposta })));
      }),
      // What was changed since the sending stays.
      tap(({ salvas }) => {
        const atuais = this.linhas.aplicar(salvas, this.guardadas(encontro));
        this.todas.set(chave(encontro), this.linhas.mudancas(salvas, atuais));
      }),
    );
  }

  /** Keeps what was changed since `lidas`, and gives it. */
  guardar(encontro: Encontro, lidas: T[], escritas: T[]): Mudanca<T>[] {
    const mudancas = this.linhas.mudancas(lidas, escritas, this.guardadas(encontro));
    this.todas.set(chave(encontro), mudancas);
    return mudancas;
  }

  /**
   * Gives the rows of the service with what was not saved, and tells the leader so. From now on the open report holds it:
   * a mark that is put back there is no change.
   */
  repor(encontro: Encontro, lidas: T[]): T[] {
    const mudancas = this.linhas.aindaPorSalvar(this.guardadas(encontro), lidas);
    this.esquecer(encontro);
    if (mudancas.length) {
      void this.toast.showNotificationMessage(this.deVolta);
    }
    return this.linhas.aplicar(lidas, mudancas);
  }

  esquecer(encontro: Encontro): void {
    this.todas.delete(chave(encontro));
  }

  private guardadas(encontro: Encontro): Mudanca<T>[] {
    return this.todas.get(chave(encontro)) ?? [];
  }
}

/**
 * Saves the steps of a report. Two leaders may have the same one open: of each step only what was changed here is saved,
 * and the rest stays as the service holds it. What was not saved when the report was closed, or could not be saved after
 * that, is back at the next opening, unless somebody has saved something newer.
 */
class PassosPorSalvar {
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

@Injectable({ providedIn: 'root' })
export class RelatorioPorSalvarService {
  /** Of whoever is signed in. A report takes them when it is created, because it may close after that session has ended. */
  readonly passos = daPessoa(() => new PassosPorSalvar());
}
