import { inject } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { seConsta } from '@app/shared/infra/requisicoes/requisicoes';
import { PequenosGruposService } from './pequenosgrupos.service';
import { ListaDoGrupo, procurarNoGrupo } from './pessoas-do-grupo';
import { ParticipantePG, PequenoGrupo, SituacaoPG } from './registros';

type Pessoas = ListaDoGrupo<ParticipantePG>;

/**
 * Returns a function that asks the leader, and then makes a person of the list a visitor of the group. Create it as a
 * field of the screen. `contar` is called once that is done, with the group.
 */
export const inclusaoComoVisitante = (pessoas: Pessoas, contar?: (pg?: PequenoGrupo) => void) =>
  inclusao(
    pessoas,
    SituacaoPG.Visitante,
    (nome) => ({
      pergunta: `Confirma a inclusão de ${nome} em ${pessoas.pg?.descPG} ?`,
      sucesso: `${nome} foi incluido com sucesso como VISITANTE.`,
    }),
    contar,
  );

/** Does the same to make a visitor a participant. */
export const inclusaoComoParticipante = (pessoas: Pessoas) =>
  inclusao(pessoas, SituacaoPG.Participante, (nome) => ({
    pergunta: `Confirma a inclusão de ${nome} como Participante do grupo`,
    sucesso: `${nome} foi adicionado com sucesso.`,
  }));

function inclusao(
  pessoas: Pessoas,
  situacao: SituacaoPG.Participante | SituacaoPG.Visitante,
  textos: (nome: string) => { pergunta: string; sucesso: string },
  contar?: (pg?: PequenoGrupo) => void,
) {
  const dialogo = inject(DialogoService);
  const service = inject(PequenosGruposService);
  const toast = inject(ToastService);
  const gravacao = new Gravacao();

  return async ({ codPGParticipante, nome }: ParticipantePG): Promise<void> => {
    const { pergunta, sucesso } = textos(nome);
    const { pg } = pessoas;
    if (await dialogo.confirmar(pergunta, { titulo: 'Confirmação' })) {
      const inclusao$ = procurarNoGrupo(pessoas, codPGParticipante).pipe(
        seConsta(nome, service.tornaParticipantePG(codPGParticipante, situacao)),
      );
      const falha = (mensagem: string) => {
        void toast.error(mensagem);
        pessoas.reler(); // another leader may have been faster
      };
      gravacao.executar(inclusao$, { alvo: codPGParticipante, falha }).subscribe(() => {
        void toast.showSuccessMessage(sucesso);
        contar?.(pg);
        pessoas.reler();
      });
    }
  };
}
