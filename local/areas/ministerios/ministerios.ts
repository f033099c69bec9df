import type { Area } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { apoio } from './apoio.ts';

const DIA = 86_400_000;
const CONTRATO = {
  nomeDocumento: 'Contrato de voluntariado.pdf',
  nomeInternoDocumento: 'documentos/boletim.pdf',
  validade: 12,
};

/** The person's ministries, and the contract that volunteers sign. */
export const ministerios: Area = (dados) => {
  const { lidera, soLider, voluntariosDe } = apoio(dados);
  const { contratos, lista, voluntarios } = dados.ministerios;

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
        .filter(({ qtInscricao }) => consulta['MostrarSomenteMinisteriosComPendencia'] !== 'true' || qtInscricao)
        .slice(Number(consulta['skip']), Number(consulta['skip']) + Number(consulta['limit'])),

    'GET obterPendenciasMinisterios': ({ pessoa: _, consulta: { codigo } }) => {
      const pendentes = voluntariosDe(codigo, 'I');
      const desde = Math.min(...pendentes.map(({ dataInicio }) => Date.parse(dataInicio)));
      return {
        quantidadeAguardandoLiberacao: pendentes.length,
        diasAguardando: pendentes.length ? Math.floor((Date.now() - desde) / DIA) : 0,
      };
    },

    'POST EnviarEmailMinisterio': ({ pessoa, corpo: { codMinisterio } }) => {
      soLider(pessoa, codMinisterio);
      return '';
    },

    'GET ValidarAssinaturaContrato': ({ pessoa: { codigo } }) => ({
      contratoObrigatorio: true,
      assinaturaContrato: codigo in contratos,
      participaMinisterio: voluntarios.some(({ codPessoa, situacao }) => codPessoa === codigo && situacao === 'P'),
      dataVencimento: contratos[codigo] ?? null,
    }),

    'GET BuscarContratoValido': ({ pessoa: _ }) => CONTRATO,

    'POST SalvarAssinaturaContrato': ({ pessoa: { codigo } }) => {
      contratos[codigo] = `${new Date().getFullYear() + 1}${new Date().toISOString().slice(4, 10)}T00:00:00`;
      return '';
    },
  };
};
