/*
 * Adds visitors to a group, either newly registered or already known by their code. Both requests
 * check the leader, obtain a person's code and end in receber, which makes the link.
 */
import { Recusa, type Area } from '../../pedido.ts';
import { registrarVisitante } from '../entrada/cadastro.ts';
import { apoio } from './apoio.ts';

/** New visitors of a group, and people whom the church knows already. */
export const visitantes: Area = (dados) => {
  const { pessoaDe, soLider, vincular, vinculosDe } = apoio(dados);

  const receber = (codPG: string, codPessoa: number) => {
    // Members and visitors are both searched, so that nobody is linked to the group twice.
    if ([...vinculosDe(codPG), ...vinculosDe(codPG, 'V')].some((vinculo) => vinculo.codPessoa === codPessoa)) {
      throw new Recusa(400, 'Esta pessoa já está no grupo.');
    }
    vincular(codPG, codPessoa, 'V');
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
