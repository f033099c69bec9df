/*
 * Stores a medical record per person and serves the catalogues that go with it. Disabilities and
 * health problems come back whole, with selecao worked out by comSelecao from the comma-separated
 * codes in the saved record, so the marks change only when the record is saved.
 */
import { Recusa, type Area } from '../../pedido.ts';
import { comSelecao } from './selecao.ts';

const PLANOS = [
  { codigo: 1, descricao: 'SUS' },
  { codigo: 2, descricao: 'Vida & Saúde Regional' },
  { codigo: 3, descricao: 'Cooperativa Médica dos Servidores do Estado de São Paulo, Enfermaria' },
];

/**
 * Codes are written out and do not follow the order shown, so entries can be moved but must keep
 * their code. A saved '1,7' marks 'Auditiva' and the autism entry.
 */
const DEFICIENCIAS = [
  { codigo: 1, descricao: 'Auditiva' },
  { codigo: 4, descricao: 'Física, com uso de cadeira de rodas' },
  { codigo: 3, descricao: 'Intelectual' },
  { codigo: 7, descricao: 'Transtorno do espectro autista, com necessidade de acompanhante em ambientes barulhentos' },
  { codigo: 5, descricao: 'Visual' },
];

const PROBLEMAS = [
  { codigo: 1, descricao: 'Alergia a amendoim' },
  { codigo: 2, descricao: 'Alergia a medicamentos' },
  { codigo: 6, descricao: 'Alergia a picada de insetos' },
  { codigo: 3, descricao: 'Asma' },
  { codigo: 4, descricao: 'Diabetes' },
  { codigo: 5, descricao: 'Epilepsia' },
  { codigo: 9, descricao: 'Hipertensão' },
  { codigo: 8, descricao: 'Intolerância à lactose' },
];

export const fichaMedica: Area = ({ fichasMedicas }) => ({
  'GET ComboPlanoDeSaude': () => PLANOS,
  'GET BuscarFichaMedica': ({ consulta: { CodigoPessoa } }) => fichasMedicas.de(CodigoPessoa),
  'GET ListarDeficiencia': ({ consulta: { CodigoPessoa } }) =>
    comSelecao(DEFICIENCIAS, fichasMedicas.de(CodigoPessoa)['itensDeficiencia']),
  'GET ListarProblemaDeSaude': ({ consulta: { CodigoPessoa } }) =>
    comSelecao(PROBLEMAS, fichasMedicas.de(CodigoPessoa)['itensProblemaSaude']),
  'POST SalvarFichaMedica': ({ corpo }) => {
    // Either spelling of the key is accepted; without a usable code nothing is stored.
    const codPessoa = corpo.codPessoa ?? corpo.CodPessoa;
    if (!codPessoa) {
      throw new Recusa(400, 'Pessoa não informada.');
    }
    fichasMedicas.guardar(codPessoa, { ...corpo, codPessoa });
  },
});
