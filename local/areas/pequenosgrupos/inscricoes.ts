/*
 * Lets a group's leader search for people, check one, enrol them or bring back somebody who had
 * left. The handlers start with `soLider`, so others are refused before any data is read or
 * changed. The search tells for each person which action is open, going by the link that already
 * ties them to this group, if there is one.
 */
import { idadeDe } from '../../dados/pessoas.ts';
import { Recusa, type Area } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { naIgreja } from '../na-igreja.ts';
import { apoio } from './apoio.ts';

/**
 * Texts for the situation codes of a link, shown beside a person who already has one with the
 * group.
 */
const SITUACAO: Record<string, string> = {
  P: 'PARTICIPANTE',
  V: 'VISITANTE',
  I: 'AGUARDANDO LIBERAÇÃO',
  N: 'EX-PARTICIPANTE',
  R: 'RECUSADO',
};

/** A leader takes somebody of the church into the group. */
export const inscricoes: Area = (dados) => {
  const { grupoDe, pessoaDe, soLider, vincular, vinculosDe } = apoio(dados);
  // Finds a link in whatever situation, unlike `vinculosDe`, so former and refused participants
  // are found as well.
  const lugarDe = (codPG: string, codPessoa: number) =>
    dados.grupos.vinculos.find((vinculo) => vinculo.codPG === Number(codPG) && vinculo.codPessoa === codPessoa);

  return {
    'GET BuscarNovoParticipantePG': ({ pessoa, consulta: { CodigoPG, Pesquisa } }) => {
      soLider(pessoa, CodigoPG);
      // The limit comes after the name filter, so it cuts the matches to 30 and not the people
      // searched.
      return dados.pessoas
        .filter(({ nome }) => contem(nome, Pesquisa))
        .slice(0, 30)
        .map((achada) => {
          const { codigo, nome, nomeIgreja, urlFoto: foto } = achada;
          const { bairro, cidade, isNeofito } = naIgreja(dados, achada);
          const lugar = lugarDe(CodigoPG, codigo);
          // An active place in another group; it is shown for information and has no effect on the
          // buttons.
          const outro = dados.grupos.vinculos.find(
            ({ codPG, codPessoa, situacao }) => codPessoa === codigo && situacao === 'P' && codPG !== Number(CodigoPG),
          );
          // Somebody without a link can be added, and a former participant ('N') can only be
          // reactivated. For 'R', 'V', 'I' or 'P' both buttons are off and only the message shows.
          return {
            codigo,
            nome,
            foto,
            nomeIgreja,
            idade: idadeDe(achada),
            cidade,
            bairro,
            isNeofito,
            descPG: outro ? grupoDe(outro.codPG).descPG : null,
            mensagem: lugar ? SITUACAO[lugar.situacao] : null,
            botaoAdicionar: !lugar,
            botaoAtivar: lugar?.situacao === 'N',
          };
        });
    },

    'GET ValidarInscricaoPG': ({ pessoa, consulta: { CodigoPG, CodigoPessoa } }) => {
      soLider(pessoa, CodigoPG);
      if (vinculosDe(CodigoPG).some(({ codPessoa }) => codPessoa === Number(CodigoPessoa))) {
        throw new Recusa(400, 'Esta pessoa já participa do grupo.');
      }
      return '';
    },

    'POST SalvarInscricaoPG': ({ pessoa, consulta: { CodigoPG, CodigoPessoa } }) => {
      soLider(pessoa, CodigoPG);
      // `pessoaDe` refuses an unknown person before a link is created.
      vincular(CodigoPG, pessoaDe(CodigoPessoa).codigo, 'P');
      return '';
    },

    'POST SalvarRetornoPG': ({ pessoa, consulta: { CodigoPG, CodigoPessoa } }) => {
      soLider(pessoa, CodigoPG);
      const lugar = lugarDe(CodigoPG, Number(CodigoPessoa));
      if (!lugar) {
        throw new Recusa(400, 'Esta pessoa nunca participou do grupo.');
      }
      // The old link is put back in use, so its code and start date stay the same and no second
      // link arises.
      Object.assign(lugar, { situacao: 'P', motivoDesligamento: null });
      return '';
    },
  };
};
