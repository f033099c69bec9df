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

/** What was sent, until it is saved. Without an answer, nobody knows whether the service holds it. */
interface Enviada<T> {
  mudancas: Mudanca<T>[];
  /** The report was closed and opened again before the answer: it shows what the service held until then. */
  reaberta?: boolean;
  /** The rows that were saved after that. */
  salvas?: T[];
}

/** One step of the report: for each meeting, what a leader has changed in it and the service is not known to hold. */
class PassoPorSalvar<T extends object> {
  private readonly enviadas = new Map<string, Enviada<T>>();
  /** What stood in the report when it was closed, until it is opened again. */
  private readonly deixadas = new Map<string, Mudanca<T>[]>();
  private readonly toast = inject(ToastService);

  constructor(
    private readonly linhas: Comparacao<T>,
    private readonly deVolta: string,
    private readonly ler: (encontro: Encontro) => Observable<T[]>,
    private readonly gravar: (encontro: Encontro, linhas: T[]) => Observable<string>,
  ) {}

  /** Puts what was changed since `lidas` onto what the service holds by now. */
  enviar(encontro: Encontro, lidas: T[], escritas: T[]): Observable<Envio<T>> {
    const mudancas = this.mudancas(encontro, lidas, escritas);
    const enviada: Enviada<T> = { mudancas };
    this.enviadas.set(chave(encontro), enviada);
    return this.ler(encontro).pipe(
      antesDeGravar(),
      map((agora) => this.linhas.aplicar(agora, mudancas)),
      switchMap((salvas) => {
        const resposta$ = this.gravar(encontro, salvas).pipe(recusaFalha());
        return resposta$.pipe(map((resposta) => ({ salvas, resposta })));
      }),
      tap(({ salvas }) => this.assentar(encontro, enviada, salvas)),
    );
  }

  /** Keeps what was changed since `lidas` in a report that closes. */
  deixar(encontro: Encontro, lidas: T[], escritas: T[]): void {
    const mudancas = this.mudancas(encontro, lidas, escritas);
    const salvas = this.enviadas.get(chave(encontro))?.salvas;
    this.deixadas.set(chave(encontro), salvas ? this.desde(salvas, mudancas) : mudancas);
  }

  /** Gives the rows of the service with what was not saved, and tells the leader so. The open report holds it from now on. */
  repor(encontro: Encontro, lidas: T[]): T[] {
    const codigo = chave(encontro);
    const enviada = this.enviadas.get(codigo);
    if (enviada?.salvas) {
      this.enviadas.delete(codigo);
    } else if (enviada) {
      enviada.reaberta = true;
      enviada.mudancas = this.linhas.aindaPorSalvar(enviada.mudancas, lidas);
    }
    const guardadas = this.deixadas.get(codigo) ?? this.enviadas.get(codigo)?.mudancas ?? [];
    const mudancas = this.linhas.aindaPorSalvar(guardadas, lidas);
    this.deixadas.delete(codigo);
    if (mudancas.length) {
      void this.toast.showNotificationMessage(this.deVolta);
    }
    return this.linhas.aplicar(lidas, mudancas);
  }

  esquecer(encontro: Encontro): void {
    this.deixadas.delete(chave(encontro));
    this.enviadas.delete(chave(encontro));
  }

  private mudancas(encontro: Encontro, lidas: T[], escritas: T[]): Mudanca<T>[] {
    return this.linhas.mudancas(lidas, escritas, this.enviadas.get(chave(encontro))?.mudancas);
  }

  /** What is left of the changes once these rows were saved. */
  private desde(salvas: T[], mudancas: Mudanca<T>[]): Mudanca<T>[] {
    return this.linhas.mudancas(salvas, this.linhas.aplicar(salvas, mudancas));
  }

  private assentar(encontro: Encontro, enviada: Enviada<T>, salvas: T[]): void {
    const codigo = chave(encontro);
    if (enviada.reaberta) {
      enviada.salvas = salvas;
    } else if (this.enviadas.get(codigo) === enviada) {
      this.enviadas.delete(codigo); // something newer may have been sent meanwhile
    }
    const deixadas = this.deixadas.get(codigo);
    if (deixadas) {
      this.deixadas.set(codigo, this.desde(salvas, deixadas));
    }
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
