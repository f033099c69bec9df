import { Recusa, type Area } from '../../pedido.ts';
import { registrarVisitante } from '../entrada/cadastro.ts';
import { apoio } from './apoio.ts';

/** New visitors of a group, and people whom the church knows already. */
export const visitantes: Area = (dados) => {
  const { pessoaDe, soLider, vinculosDe } = apoio(dados);
  const { vinculos } = dados.grupos;

  const receber = (codPG: string, codPessoa: number) => {
    if ([...vinculosDe(codPG), ...vinculosDe(codPG, 'V')].some((vinculo) => vinculo.codPessoa === codPessoa)) {
      throw new Recusa(400, 'Esta pessoa já está no grupo.');
    }
    vinculos.push({
      codPGParticipante: Math.max(...vinculos.map(({ codPGParticipante }) => codPGParticipante)) + 1,
      codPG: Number(codPG),
      codPessoa,
      situacao: 'V',
      dataInicio: new Date().toISOString(),
      frequencia: 0,
      codFuncao: null,
      isResponsavel: false,
      isTreinamento: false,
      motivoDesligamento: null,
      dataConvite: null,
      dataAceite: null,
    });
    return '';
  };

  return {
    'POST SalvarVisitantePG': ({ pessoa, consulta: { CodigoPG }, corpo }) => {
      soLider(pessoa, CodigoPG);
      return receber(CodigoPG, registrarVisitante(dados, corpo, false));
    },
    'POST AdicionarVisitantePG': ({ pessoa, consulta: { CodigoPG, CodigoPessoa } }) => {
      soLider(pessoa, CodigoPG);
      return receber(CodigoPG, pessoaDe(CodigoPessoa).codigo);
    },
  };
};
