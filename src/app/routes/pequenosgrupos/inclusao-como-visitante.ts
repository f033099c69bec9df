import { inject } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { PequenosGruposService } from './pequenosgrupos.service';
import { ListaDoGrupo } from './pessoas-do-grupo';
import { ParticipantePG, SituacaoPG } from './registros';

/** Asks, and takes a person of the list into the group: as a visitor, whatever they were before. A field of the screen. */
export function inclusaoComoVisitante(pessoas: ListaDoGrupo<ParticipantePG>) {
  const dialogo = inject(DialogoService);
  const service = inject(PequenosGruposService);
  const toast = inject(ToastService);
  const gravacao = new Gravacao();

  return async ({ codPGParticipante, nome }: ParticipantePG): Promise<void> => {
    const pergunta = `Confirma a inclusão de ${nome} em ${pessoas.pg?.descPG} ?`;
    if (await dialogo.confirmar(pergunta, { titulo: 'Confirmação' })) {
      const inclusao$ = service.tornaParticipantePG(codPGParticipante, SituacaoPG.Visitante);
      gravacao.executar(inclusao$, codPGParticipante).subscribe(() => {
        void toast.showSuccessMessage(`${nome} foi incluido com sucesso como VISITANTE.`);
        pessoas.reler();
      });
    }
  };
}
