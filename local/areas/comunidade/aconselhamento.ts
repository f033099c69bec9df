/*
 * Keeps counselling records in the shared `atendimentos` list. Listing and saving pass
 * `exigirLider` first, which ends the request by throwing, while deletion compares the record's
 * author with the person asking.
 */
import { Recusa, type Area, type Pedido } from '../../pedido.ts';

const AREAS = [
  { codigo: 5, descricao: 'FAMÍLIA' },
  { codigo: 6, descricao: 'LUTO' },
  { codigo: 9, descricao: 'VIDA FINANCEIRA E ORÇAMENTO DOMÉSTICO' },
  { codigo: 12, descricao: 'VIDA ESPIRITUAL' },
];

/** Records of other people are for leaders only. */
export function exigirLider({ pessoa }: Pedido): void {
  if (!pessoa.lider) {
    throw new Recusa(403, { mensagem: 'Somente líderes têm acesso a estes dados.' });
  }
}

export const aconselhamento: Area = ({ atendimentos }) => ({
  'GET ListarAreaAtendimento': () => AREAS,
  'GET ListarAtendimento': (pedido) => {
    exigirLider(pedido);
    // Query values arrive as text, hence the `Number` before the strict comparison.
    const daPessoa = atendimentos.filter(({ codPessoa }) => codPessoa === Number(pedido.consulta.CodigoParticipante));
    return daPessoa.map((atendimento) => ({ ...atendimento, codAtendente: String(atendimento.codAtendente) }));
  },
  'POST SalvarAconselhamento': (pedido) => {
    exigirLider(pedido);
    const { CodPessoa, Descricao, AreaAtendimento } = pedido.corpo;
    // Takes one code or several joined by commas: "12,5" gives FAMÍLIA and VIDA ESPIRITUAL, in the
    // order of `AREAS`. Unknown codes drop out, and if none is left the save is refused.
    const areas = AREAS.filter(({ codigo }) => String(AreaAtendimento).split(',').includes(String(codigo)));
    if (!CodPessoa || !Descricao || !areas.length) {
      throw new Recusa(400, 'Informe a pessoa, o aconselhamento e a área de atendimento.');
    }
    const agora = new Date().toISOString();
    // New records go to the front. The 0 in `Math.max` gives the first record of an empty list
    // code 1.
    atendimentos.unshift({
      codigo: Math.max(0, ...atendimentos.map(({ codigo }) => codigo)) + 1,
      codPessoa: CodPessoa,
      data: agora,
      ultimaAlteracao: agora,
      codAtendente: pedido.pessoa.codigo,
      nomeAtendente: pedido.pessoa.nome,
      areaAtendimento: areas.map(({ descricao }) => descricao).join(', '),
      descricao: Descricao,
    });
  },
  'POST ExcluirAtendimento': ({ consulta: { CodAtendimento }, pessoa }) => {
    const posicao = atendimentos.findIndex(({ codigo }) => codigo === Number(CodAtendimento));
    // An unknown code gives position -1, whose record is undefined, so it is refused here too.
    // Otherwise `splice(-1, 1)` would remove the last record.
    if (atendimentos[posicao]?.codAtendente !== pessoa.codigo) {
      throw new Recusa(400, 'Somente quem atendeu pode excluir o aconselhamento.');
    }
    atendimentos.splice(posicao, 1);
  },
});
