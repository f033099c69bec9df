/*
 * Lists a group's participants and lets its leader change their situation or put them into
 * training. The changes are written straight to the stored links, so later listings show them.
 * Some requests name the link and others the group and person, which is why there are two ways to
 * find a link, each with its own check of the leader.
 */
import { Recusa, type Area } from '../../pedido.ts';
import { apoio } from './apoio.ts';

/** Who is in a group, and what its leader does with them. */
export const participantes: Area = (dados) => {
  const { mostrar, pessoaDe, soLider, vinculoDoLider, vinculosDe } = apoio(dados);
  // Finds an active participant whose function may change; the responsible person is refused just
  // like somebody who is not there. It does not check who is asking, so callers run `soLider`
  // first.
  const participanteDe = (codPG: string, codPessoa: string) => {
    const vinculo = vinculosDe(codPG).find((candidato) => candidato.codPessoa === Number(codPessoa));
    if (!vinculo || vinculo.isResponsavel) {
      throw new Recusa(400, 'A função desta pessoa não pode ser alterada.');
    }
    return vinculo;
  };

  return {
    'GET ListarParticipantesPG': ({ consulta: { CodigoPG, Situacao } }) => vinculosDe(CodigoPG, Situacao).map(mostrar),

    'POST TornaParticipantePG': ({ pessoa, consulta: { CodPGParticipante, Situacao } }) => {
      const vinculo = vinculoDoLider(pessoa, CodPGParticipante);
      // Whatever situation is set, the function, the training mark and an old reason for leaving
      // are cleared.
      Object.assign(vinculo, { situacao: Situacao, motivoDesligamento: null, codFuncao: null, isTreinamento: false });
      return '';
    },

    'POST SalvarSaidaPG': ({ pessoa, consulta: { CodPGParticipante, Motivo, Situacao } }) => {
      const vinculo = vinculoDoLider(pessoa, CodPGParticipante);
      // Leaving needs a reason. Somebody in training has to be taken out of training before they
      // can leave.
      if (!Motivo || vinculo.isResponsavel || vinculo.isTreinamento) {
        throw new Recusa(400, 'Esta pessoa não pode sair do grupo.');
      }
      // The link is kept with its new situation, so the person can be found and brought back
      // later.
      Object.assign(vinculo, { situacao: Situacao, motivoDesligamento: Motivo });
      return '';
    },

    'POST SalvarPGLiderTreinamento': ({ pessoa, consulta: { CodigoPG, CodigoPessoa, CodigoFuncao } }) => {
      soLider(pessoa, CodigoPG);
      Object.assign(participanteDe(CodigoPG, CodigoPessoa), { codFuncao: Number(CodigoFuncao), isTreinamento: true });
      return '';
    },

    'POST RetirarPGLiderTreinamento': ({ pessoa, consulta: { CodigoPG, CodigoPessoa } }) => {
      soLider(pessoa, CodigoPG);
      Object.assign(participanteDe(CodigoPG, CodigoPessoa), { codFuncao: null, isTreinamento: false });
      return '';
    },

    'POST EnviarSenhaPortal': ({ consulta: { codigoPessoa } }) =>
      pessoaDe(codigoPessoa).email
        ? { sucesso: true, mensagem: '' }
        : { sucesso: false, mensagem: 'Esta pessoa não tem email cadastrado.' },
  };
};
