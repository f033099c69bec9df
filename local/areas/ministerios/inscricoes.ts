/*
 * Handles entry into a ministry, either at a person's own request or through its leader. Both ways
 * end in incluir, which writes to the shared voluntarios array; a person's own request enters as
 * 'I', while a leader may enter someone directly as 'P'. The validation routes use validar, which
 * changes nothing and answers with an empty text or a refusal. The leader's search tells for each
 * person found whether to add, reactivate or do neither.
 */
import { idadeDe, type Pessoa } from '../../dados/pessoas.ts';
import { type Area, Recusa } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { apoio } from './apoio.ts';

/**
 * Of these states only 'N' allows a new entry; 'P' and 'I' block it and supply the text of the
 * refusal.
 */
const SITUACAO: Record<string, string> = { P: 'PARTICIPANTE', I: 'AGUARDANDO LIBERAÇÃO', N: 'EX-PARTICIPANTE' };
const INFORMACAO =
  '<p><strong>Quem serve conosco</strong> começa ao lado de alguém da equipe, por dois meses.</p><ul><li>Encontro mensal, no primeiro sábado</li><li>Uma escala por quinzena</li></ul>';

/** How people come into a ministry: by themselves, or taken in by its leader. */
export const inscricoes: Area = (dados) => {
  const { lista, voluntarios } = dados.ministerios;
  const { ministerioDe, mostrar, pessoaDe, soLider, voluntariosDe } = apoio(dados);
  // Also finds people who have left, so a result alone does not mean that the person takes part.
  const lugarDe = (codMinisterio: string | number, codPessoa: number) =>
    voluntarios.find((lugar) => lugar.codMinisterio === Number(codMinisterio) && lugar.codPessoa === codPessoa);
  // No record leads to a new one, a record in 'N' is revived, and any other state is refused
  // before anything changes.
  const incluir = (codMinisterio: string, codPessoa: number, situacao: string) => {
    const lugar = lugarDe(codMinisterio, codPessoa);
    if (lugar && lugar.situacao !== 'N') {
      throw new Recusa(400, `Status neste ministério: ${SITUACAO[lugar.situacao]}.`);
    }
    // Someone who returns starts afresh: a new start date, and the old reason for leaving is
    // cleared.
    const novo = {
      situacao,
      motivoDesligamento: null,
      dataInicio: `${new Date().toISOString().slice(0, 10)}T00:00:00`,
    };
    if (lugar) {
      // Changing the old record in place keeps its codMinParticipante and avoids a second record
      // for the same person and ministry.
      Object.assign(lugar, novo);
    } else {
      // The new code is the highest plus one, which needs at least one volunteer in the list. The
      // ministry code comes from the ministry found, as a number, because lugarDe compares
      // strictly.
      voluntarios.push({
        ...novo,
        codMinParticipante: Math.max(...voluntarios.map(({ codMinParticipante }) => codMinParticipante)) + 1,
        codMinisterio: ministerioDe(codMinisterio).codMinisterio,
        codPessoa,
        lider: false,
      });
    }
    return '';
  };
  const validar = (codMinisterio: string, pessoa: Pessoa) => {
    // Fourteen is accepted, thirteen is not.
    if (idadeDe(pessoa) < 14) {
      throw new Recusa(400, 'Somente para maiores de 14 anos.');
    }
    const lugar = lugarDe(codMinisterio, pessoa.codigo);
    if (lugar && lugar.situacao !== 'N') {
      throw new Recusa(400, `Você já está neste ministério: ${SITUACAO[lugar.situacao]}.`);
    }
    return '';
  };

  return {
    'GET ObterListaMinisterioAberto': ({ consulta: { searchTerm } }) =>
      lista
        .filter(({ descMinisterio }) => contem(descMinisterio, searchTerm))
        .map(({ hierarquia, ...ministerio }) => {
          // Without a leader, nomeLider stays undefined.
          const lider = voluntariosDe(ministerio.codMinisterio).find((voluntario) => voluntario.lider);
          return {
            ...ministerio,
            nomeLider: lider && pessoaDe(lider.codPessoa).nome,
            descNivelSuperior: hierarquia,
            informacao: ministerio.codMinisterio === 25 ? null : INFORMACAO,
          };
        }),

    'GET ValidarInscricaoMinisterioUsuario': ({ pessoa, consulta }) => validar(consulta['CodigoMinisterio'], pessoa),
    'POST SalvarInscricaoMinisterioAguardando': ({ pessoa, consulta: { codigoMinisterio } }) =>
      incluir(codigoMinisterio, pessoa.codigo, 'I'),

    'GET BuscarNovoParticipanteMinisterio': ({ pessoa, consulta: { codigoMinisterio, Pesquisa } }) => {
      soLider(pessoa, codigoMinisterio);
      // Searches everybody, not just volunteers. The cut comes after the filter, so it limits
      // matches to 30, not the people examined.
      return dados.pessoas
        .filter(({ nome }) => contem(nome, Pesquisa))
        .slice(0, 30)
        .map(({ codigo, nomeIgreja }) => {
          const lugar = lugarDe(codigoMinisterio, codigo);
          // mostrar works on a volunteer record, which the person may not have here, so a blank
          // one is made for the call and never stored.
          const achado = mostrar({
            codMinParticipante: 0,
            codMinisterio: Number(codigoMinisterio),
            codPessoa: codigo,
            situacao: '',
            dataInicio: '',
            lider: false,
            motivoDesligamento: null,
          });
          // Fields are picked one by one, so the blank state and start date do not reach the
          // answer.
          const { nome, nomeAbreviado, urlFoto: foto, idade, nomeDiscipulador, descArrolamento, isNeofito } = achado;
          const { bairro, cidade, pgDescricao, pgFrequencia, pgLider } = achado;
          // Without a record only botaoAdicionar is true, with 'N' only botaoAtivar, and with 'P'
          // or 'I' neither. The three pg fields appear together or not at all, depending on
          // pgDescricao.
          return {
            codigo,
            nome,
            nomeAbreviado,
            foto,
            nomeIgreja,
            idade,
            nomeDiscipulador,
            descArrolamento,
            cidade,
            bairro,
            neofito: isNeofito,
            ...(pgDescricao && { pgDescricao, pgFrequencia, pgLider }),
            mensagem: lugar ? SITUACAO[lugar.situacao] : null,
            botaoAdicionar: !lugar,
            botaoAtivar: lugar?.situacao === 'N',
          };
        });
    },
    'GET ValidarInscricaoMinisterio': ({ pessoa, consulta: { CodigoMinisterio, CodigoPessoa } }) => {
      soLider(pessoa, CodigoMinisterio);
      return validar(CodigoMinisterio, pessoaDe(CodigoPessoa));
    },
    'POST SalvarInscricaoMinisterio': ({ pessoa, consulta }) => {
      const { aguardandoAprovacao, codigoMinisterio, codigoPessoa } = consulta;
      soLider(pessoa, codigoMinisterio);
      // Only the text 'true' leaves the person waiting; a missing parameter enters them as 'P' at
      // once.
      return incluir(codigoMinisterio, Number(codigoPessoa), aguardandoAprovacao === 'true' ? 'I' : 'P');
    },
    'POST SalvarRetornoMinisterio': ({ pessoa, consulta: { codigoMinisterio, codigoPessoa } }) => {
      soLider(pessoa, codigoMinisterio);
      return incluir(codigoMinisterio, Number(codigoPessoa), 'P');
    },
  };
};
