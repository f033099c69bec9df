import { inject, Injectable } from '@angular/core';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { daPessoa } from '@app/shared/infra/sessao/da-pessoa';
import { OfertaPG, PerguntaRespostaPG } from '../../encontros';
import { EncontroPG, Marcas } from '../encontro-pg';

type Encontro = Pick<EncontroPG, 'codPG' | 'dataEncontro'>;

const chave = ({ codPG, dataEncontro }: Encontro) => `${codPG} ${dataEncontro}`;
const pergunta = ({ codQuestionario, codPergunta }: PerguntaRespostaPG) => `${codQuestionario} ${codPergunta}`;
const resposta = ({ descResposta, descRespostaInt, codPessoaResposta }: PerguntaRespostaPG) =>
  [descResposta, descRespostaInt, codPessoaResposta].map((valor) => valor || '').join();

/** What was sent of one step of the report, for each meeting. */
class PassoPorSalvar<T> {
  private readonly enviados = daPessoa(() => new Map<string, T>());

  de(encontro: Encontro): T | undefined {
    return this.enviados().get(chave(encontro));
  }

  /** Call it when the step is sent, and call the function that it returns once that is saved. */
  guardar(encontro: Encontro, enviado: T): () => void {
    this.enviados().set(chave(encontro), enviado);
    return () => {
      // Something newer may have been sent meanwhile.
      if (this.de(encontro) === enviado) {
        this.esquecer(encontro);
      }
    };
  }

  esquecer(encontro: Encontro): void {
    this.enviados().delete(chave(encontro));
  }
}

/**
 * Keeps what a leader has sent of a report until it is saved. If saving fails after the report was closed, or because the
 * session has ended, it is back at the next opening, and the leader is told so.
 */
@Injectable({ providedIn: 'root' })
export class RelatorioPorSalvarService {
  readonly chamada = new PassoPorSalvar<Marcas>();
  readonly respostas = new PassoPorSalvar<PerguntaRespostaPG[]>();
  readonly oferta = new PassoPorSalvar<number>();

  private readonly toast = inject(ToastService);

  reporChamada(encontro: EncontroPG): void {
    if (encontro.repor(this.chamada.de(encontro))) {
      this.avisar('As presenças que não foram salvas estão de volta. Conclua o relatório para enviá-las.');
    }
  }

  /** Gives the questions of the service, with the answers that were not saved. */
  reporRespostas(encontro: Encontro, perguntas: PerguntaRespostaPG[]): PerguntaRespostaPG[] {
    const enviadas = new Map(this.respostas.de(encontro)?.map((enviada) => [pergunta(enviada), enviada]));
    const repostas = perguntas.map((lida) => enviadas.get(pergunta(lida)) ?? lida);
    if (repostas.every((reposta, posicao) => resposta(reposta) === resposta(perguntas[posicao]))) {
      return perguntas;
    }
    this.avisar(
      'As respostas do questionário que não foram salvas estão de volta. Conclua o relatório para enviá-las.',
    );
    return repostas;
  }

  /** Gives the amount that was not saved, else the one of the service. */
  reporOferta(encontro: Encontro, lida: OfertaPG | null): number | null {
    const valor = lida?.valorOferta ?? null;
    const enviado = this.oferta.de(encontro) ?? valor;
    if ((enviado ?? 0) === (valor ?? 0)) {
      return valor;
    }
    this.avisar('A oferta que não foi salva está de volta. Conclua o relatório para enviá-la.');
    return enviado;
  }

  private avisar(mensagem: string): void {
    void this.toast.showNotificationMessage(mensagem);
  }
}
