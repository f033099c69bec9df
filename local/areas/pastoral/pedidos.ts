import { diaDaIgreja } from '../../dados/celebracoes.ts';
import { type Area, Recusa } from '../../pedido.ts';

const TIPOS = ['ORAÇÃO', 'VISITA', 'CONVERSA COM UM PASTOR'].map((descricao, indice) => ({
  codigo: indice + 1,
  descricao,
}));

/** What people ask of their pastors. */
export const pedidos: Area = () => {
  const pedido = (codigo: number, dias: number, tipo: number, mensagemSolicitacao: string, resposta = '') => ({
    codigo,
    codPessoa: 101,
    dataSolicitacao: `${diaDaIgreja(dias)}T08:00:00`,
    tipoSolicitacaoDescricao: TIPOS[tipo - 1].descricao,
    mensagemSolicitacao,
    dataResposta: resposta ? `${diaDaIgreja(dias + 1)}T10:00:00` : null,
    mensagemResposta: resposta,
    lido: dias < -20,
  });
  const lista = [
    pedido(1, -2, 1, 'Orem pela prova de amanhã, e pela viagem de volta.'),
    pedido(2, -6, 2, 'Minha mãe gostaria de receber uma visita.', 'Vamos na quinta-feira à tarde, depois das 15h.'),
    pedido(3, -30, 3, 'Preciso de um conselho.', 'A sala pastoral abre às terças.'),
  ];
  return {
    'GET PastoralObterTiposSolicitacoes': () => TIPOS,
    'GET PastoralObterPedidosUsuario': ({ pessoa }) =>
      lista
        .filter(({ codPessoa }) => codPessoa === pessoa.codigo)
        .sort((a, b) => Number(a.lido) - Number(b.lido))
        .map(({ codPessoa: _, ...item }) => item),
    'POST PastoralSalvarNovaSolicitacao': ({ pessoa, corpo: { tipoSolicitacao, mensagemSolicitacao } }) => {
      if (!TIPOS.some(({ codigo }) => codigo === tipoSolicitacao) || !mensagemSolicitacao) {
        return { sucesso: false, mensagem: 'Escolha o tipo do pedido.' };
      }
      const novo = pedido(lista.length + 1, 0, tipoSolicitacao, mensagemSolicitacao);
      lista.unshift({ ...novo, codPessoa: pessoa.codigo });
      return { sucesso: true, mensagem: '' };
    },
    'POST PastoralMarcarComoLido': ({ pessoa, consulta: { codigo } }) => {
      const item = lista.find((outro) => outro.codigo === Number(codigo) && outro.codPessoa === pessoa.codigo);
      if (!item?.dataResposta) {
        throw new Recusa(400, { mensagem: 'Pedido não localizado.' });
      }
      item.lido = true;
    },
  };
};
