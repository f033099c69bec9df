/*
 * Lists a ministry's people and lets its leader approve them or record their leaving. Both changes
 * go through voluntarioDoLider and alter the record it returns.
 */
import { type Area, Recusa } from '../../pedido.ts';
import { apoio } from './apoio.ts';

/** Who is in a ministry, and what its leader does with them. */
export const participantes: Area = (dados) => {
  const { mostrar, voluntarioDoLider, voluntariosDe } = apoio(dados);

  return {
    'GET ObterListaParticipantesMinisterio': ({ consulta: { codigoMinisterio, situacao } }) =>
      voluntariosDe(codigoMinisterio, situacao).map(mostrar),

    'POST TornaParticipanteMinisterio': ({ pessoa, consulta: { codigoMinParticipante } }) => {
      const voluntario = voluntarioDoLider(pessoa, codigoMinParticipante);
      // Clears the reason too, so nobody takes part with an old one attached.
      Object.assign(voluntario, { situacao: 'P', motivoDesligamento: null });
      return '';
    },

    'POST SalvarSaidaMinisterio': ({ pessoa, consulta: { codigoMinParticipante, Motivo } }) => {
      const voluntario = voluntarioDoLider(pessoa, codigoMinParticipante);
      // Leaving needs a reason, and a leader cannot be removed this way.
      if (!Motivo || voluntario.lider) {
        throw new Recusa(400, 'Esta pessoa não pode sair do ministério.');
      }
      // The record stays, marked 'N', so the person can be taken in again later.
      Object.assign(voluntario, { situacao: 'N', motivoDesligamento: Motivo });
      return '';
    },
  };
};
