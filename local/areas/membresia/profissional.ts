/*
 * Keeps a professional record per person beside two fixed catalogues. Skills are returned whole,
 * marked from the itensHabilidade of the saved record, while professions are searched by text and
 * carry no mark.
 */
import { Recusa, type Area } from '../../pedido.ts';
import { comSelecao } from './selecao.ts';

/**
 * No entry may contain a comma, since each one splits. Saved records refer to the position, so 4
 * means 'Dirigir van ou ônibus' only while the three before it stay; add new skills at the end.
 */
const HABILIDADES =
  'Cozinhar para muitas pessoas,Costurar,Cuidar de crianças,Dirigir van ou ônibus,Fotografar,Interpretar Libras (Língua Brasileira de Sinais) em cultos e eventos,Tocar violão,Trabalhar com elétrica'
    .split(',')
    .map((descricao, indice) => ({ codigo: indice + 1, descricao }));

/**
 * Has to stay in capitals, because BuscarProfissao turns only the search text into capitals.
 * 'enfer' finds 'AUXILIAR DE ENFERMAGEM' and 'ENFERMEIRO'; accents have to match.
 */
const PROFISSOES =
  'ADVOGADO,AGENTE COMUNITÁRIO DE SAÚDE,ANALISTA DE SISTEMAS,ARQUITETO,AUXILIAR DE ENFERMAGEM,COZINHEIRO,COSTUREIRA,DENTISTA,ELETRICISTA,ENFERMEIRO,ENGENHEIRO CIVIL,MECÂNICO DE MANUTENÇÃO DE MÁQUINAS AGRÍCOLAS E INDUSTRIAIS,MOTORISTA,PROFESSORA DO ENSINO FUNDAMENTAL,PROFESSOR DE MÚSICA,PSICÓLOGO,VENDEDOR'
    .split(',')
    .map((descricao, indice) => ({ codigo: indice + 1, descricao }));

export const profissional: Area = ({ profissionais }) => ({
  'GET BuscarProfissional': ({ consulta: { CodigoPessoa } }) => profissionais.de(CodigoPessoa),
  'GET ListarHabilidade': ({ consulta: { CodigoPessoa } }) =>
    comSelecao(HABILIDADES, profissionais.de(CodigoPessoa)['itensHabilidade']),
  'GET BuscarProfissao': ({ consulta: { Pesquisa } }) =>
    PROFISSOES.filter(({ descricao }) => descricao.includes(Pesquisa.toUpperCase())),
  'POST SalvarProfissional': ({ corpo }) => {
    const codPessoa = corpo.codPessoa ?? corpo.CodPessoa;
    if (!codPessoa) {
      throw new Recusa(400, 'Pessoa não informada.');
    }
    profissionais.guardar(codPessoa, { ...corpo, codPessoa });
  },
});
