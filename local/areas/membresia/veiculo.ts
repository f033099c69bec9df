/*
 * Keeps a list of vehicles per person, where the plate identifies a vehicle for both the duplicate
 * check and the removal.
 */
import type { Area } from '../../pedido.ts';

export const veiculo: Area = ({ veiculos }) => ({
  'GET ListarVeiculo': ({ consulta: { CodigoPessoa } }) => veiculos.de(CodigoPessoa),
  'POST SalvarVeiculo': ({ corpo: { CodPessoa, placa, marca, modelo, cor } }) => {
    const lista = veiculos.de(CodPessoa);
    // A repeated plate is answered with a message instead of an exception; empty text means the
    // vehicle was added.
    if (lista.some((existente) => existente.placa === placa)) {
      return `A placa ${placa} já está cadastrada.`;
    }
    lista.push({ placa, marca, modelo, cor });
    return '';
  },
  'POST ExcluirVeiculo': ({ consulta: { CodigoPessoa, Placa } }) =>
    veiculos.guardar(
      CodigoPessoa,
      veiculos.de(CodigoPessoa).filter(({ placa }) => placa !== Placa),
    ),
});
