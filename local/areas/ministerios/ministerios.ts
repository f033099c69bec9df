/*
 * Answers what people see about their ministries: their own list with head counts, waiting
 * applications, leaders, material and the volunteer contract. Volunteers are read through
 * voluntariosDe, where 'I' as second argument asks for those awaiting approval. The only data
 * written here is the contract's expiry, stored by SalvarAssinaturaContrato and read back by
 * ValidarAssinaturaContrato.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import type { Area } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { apoio } from './apoio.ts';

/**
 * Milliseconds in a day, to turn time differences into days.
 */
const DIA = 86_400_000;
const CONTRATO = {
  nomeDocumento: 'Contrato de voluntariado.pdf',
  nomeInternoDocumento: 'documentos/boletim.pdf',
  validade: 12,
};

/**
 * Entries with soLider true are listed only when the query has lider 'true': such a request gets
 * all three, others the first two. Ministry 23 gets an empty list.
 */
const MATERIAIS = [
  {
    descricao: 'Guia do voluntário',
    resumo: 'O que combinamos, e a quem perguntar',
    urlThumbnail: 'destaques/escola-biblica.jpg',
    arquivo: 'documentos/boletim.pdf',
    soLider: false,
  },
  {
    descricao: 'Cifras do mês, nos tons da equipe de domingo à noite',
    resumo: 'Doze músicas',
    urlThumbnail: null,
    arquivo: 'midia/louvor-ao-piano.jpg',
    soLider: false,
  },
  {
    descricao: 'Roteiro do encontro de líderes',
    resumo: null,
    urlThumbnail: null,
    arquivo: 'documentos/boletim.pdf',
    soLider: true,
  },
];

/** The person's ministries, and the contract that volunteers sign. */
export const ministerios: Area = (dados) => {
  const { lidera, pessoaDe, soLider, voluntariosDe } = apoio(dados);
  // contratos maps a person's code to the expiry, kept as day plus time. The signature still
  // counts on the expiry day itself, because the longer text sorts after the bare day it is
  // compared with.
  const { contratos, lista, voluntarios } = dados.ministerios;

  // ListarMeusMinisterios counts applications before its last filter, which needs qtInscricao:
  // when only pending ministries are asked for, a count of 0 drops the row.
  return {
    'GET ListarMeusMinisterios': ({ pessoa, consulta }) =>
      lista
        .filter(({ codMinisterio }) =>
          voluntariosDe(codMinisterio).some(({ codPessoa }) => codPessoa === pessoa.codigo),
        )
        .filter(({ descMinisterio }) => contem(descMinisterio, consulta['pesquisa']))
        .map((ministerio) => ({
          ...ministerio,
          lider: lidera(pessoa, ministerio.codMinisterio),
          qtParticipante: voluntariosDe(ministerio.codMinisterio).length,
          qtInscricao: voluntariosDe(ministerio.codMinisterio, 'I').length,
        }))
        .filter(({ qtInscricao }) => consulta['MostrarSomenteMinisteriosComPendencia'] !== 'true' || qtInscricao),

    'GET obterPendenciasMinisterios': ({ consulta: { codigo } }) => {
      const pendentes = voluntariosDe(codigo, 'I');
      // The oldest application sets the wait: one from three and a half days ago gives 3. With
      // none pending this is Infinity, so the length is checked before it is used.
      const desde = Math.min(...pendentes.map(({ dataInicio }) => Date.parse(dataInicio)));
      return {
        quantidadeAguardandoLiberacao: pendentes.length,
        diasAguardando: pendentes.length ? Math.floor((Date.now() - desde) / DIA) : 0,
      };
    },

    'GET ListarLideresMinisterio': ({ consulta: { CodigoMinisterio } }) =>
      voluntariosDe(CodigoMinisterio)
        .filter(({ lider }) => lider)
        .map(({ codPessoa }) => {
          const { codigo, nome, celular, email } = pessoaDe(codPessoa);
          return { codigo, descNivel: 'LIDERANÇA DO MINISTÉRIO', nome, descFuncao: 'LÍDER', celular, email };
        }),

    'GET ListarMaterialMinisterio': ({ consulta: { codigoMinisterio, lider } }) =>
      codigoMinisterio === '23' ? [] : MATERIAIS.filter(({ soLider }) => lider === 'true' || !soLider),

    'POST EnviarEmailMinisterio': ({ pessoa, corpo: { codMinisterio } }) => {
      soLider(pessoa, codMinisterio);
      return '';
    },

    'GET ValidarAssinaturaContrato': ({ pessoa: { codigo } }) => ({
      contratoObrigatorio: true,
      assinaturaContrato: (contratos[codigo] ?? '') >= diaDaIgreja(),
      participaMinisterio: voluntarios.some(({ codPessoa, situacao }) => codPessoa === codigo && situacao === 'P'),
      dataVencimento: contratos[codigo] ?? null,
    }),

    'GET BuscarContratoValido': () => CONTRATO,

    'POST SalvarAssinaturaContrato': ({ pessoa: { codigo } }) => {
      // Joins next year's number to the "-MM-DD" part of today's ISO text. Signing again counts
      // from today and overwrites the earlier expiry.
      contratos[codigo] = `${new Date().getFullYear() + 1}${new Date().toISOString().slice(4, 10)}T00:00:00`;
      return '';
    },
  };
};
