import { inject, Injectable } from '@angular/core';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { daPessoa } from '@app/shared/infra/sessao/da-pessoa';
import { PerguntaRespostaPG } from '../../encontros';
import { EncontroPG } from '../encontro-pg';

type Encontro = Pick<EncontroPG, 'codPG' | 'dataEncontro'>;

const chave = ({ codPG, dataEncontro }: Encontro) => `${codPG} ${dataEncontro}`;
const pergunta = ({ codQuestionario, codPergunta }: PerguntaRespostaPG) => `${codQuestionario} ${codPergunta}`;
const resposta = ({ descResposta, descRespostaInt, codPessoaResposta }: PerguntaRespostaPG) =>
  [descResposta, descRespostaInt, codPessoaResposta].map((valor) => valor || '').join();

/**
 * Keeps the answers that a leader has sent until they are saved. If saving fails after the report was closed, or because
 * the session has ended, they are back at its next opening.
 */
@Injectable({ providedIn: 'root' })
export class RespostasPorSalvarService {
  private readonly toast = inject(ToastService);
  private readonly enviadas = daPessoa(() => new Map<string, PerguntaRespostaPG[]>());

  guardar(encontro: Encontro, respostas: PerguntaRespostaPG[]): void {
    this.enviadas().set(chave(encontro), respostas);
  }

  /** Forgets answers that were saved, unless newer ones were sent meanwhile. */
  esquecer(encontro: Encontro, salvas: PerguntaRespostaPG[]): void {
    if (this.enviadas().get(chave(encontro)) === salvas) {
      this.enviadas().delete(chave(encontro));
    }
  }

  /** Puts the answers that were not saved into the questions of the service, and tells the leader so. */
  repor(encontro: Encontro, perguntas: PerguntaRespostaPG[]): PerguntaRespostaPG[] {
    const enviadas = new Map(
      this.enviadas()
        .get(chave(encontro))
        ?.map((enviada) => [pergunta(enviada), enviada]),
    );
    const repostas = perguntas.map((lida) => enviadas.get(pergunta(lida)) ?? lida);
    if (repostas.every((reposta, posicao) => resposta(reposta) === resposta(perguntas[posicao]))) {
      return perguntas;
    }
    void this.toast.showNotificationMessage(
      'As respostas do questionário que não foram salvas estão de volta. Conclua o relatório para enviá-las.',
    );
    return repostas;
  }
}
