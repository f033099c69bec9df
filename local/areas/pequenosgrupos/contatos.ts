/*
 * Keeps a list of contacts that leaders made with people, starting from samples for two people and
 * growing as contacts are saved. The handlers that read or save contacts call `exigirLider` before
 * anything else. Contacts are stored with codes, and the listing replaces these with names and
 * descriptions. New entries go to the front, which keeps each person's newest contact first.
 */
import { Recusa, type Area } from '../../pedido.ts';
import { exigirLider } from '../comunidade/aconselhamento.ts';
import { AVALIACOES_DO_CONTATO } from '../pastoral/discipulados.ts';
import { apoio } from './apoio.ts';

const FORMAS = [
  { codigo: 1, descricao: 'LIGAÇÃO' },
  { codigo: 2, descricao: 'MENSAGEM POR APLICATIVO' },
  { codigo: 3, descricao: 'VISITA' },
  { codigo: 4, descricao: 'CONVERSA APÓS A CELEBRAÇÃO OU O ENCONTRO DO PEQUENO GRUPO' },
];

/**
 * One contact as it is stored; date and time are separate texts, and both codes may be null.
 */
interface Contato {
  codPessoa: number;
  codUsuario: number;
  codFormaContato: number | null;
  codAvaliacao: number | null;
  dataContato: string;
  horaContato: string;
  descricao: string;
}

/**
 * `quando` must hold date and time with one space between them: '2026-03-12 20:15' becomes
 * '2026-03-12' and '20:15'. The one `forma` number fills both the form and the rating, and the
 * author is 102 unless the caller overrides it.
 */
const contato = (codPessoa: number, quando: string, descricao: string, forma: number | null = null): Contato => {
  const [dataContato, horaContato] = quando.split(' ');
  return {
    codPessoa,
    codUsuario: 102,
    codFormaContato: forma,
    codAvaliacao: forma,
    dataContato,
    horaContato,
    descricao,
  };
};

/** Which contacts leaders have made with the people in their care. */
export const contatos: Area = (dados) => {
  const { pessoaDe } = apoio(dados);
  const lista = [101, 141].flatMap((codPessoa) => [
    contato(
      codPessoa,
      '2026-03-12 20:15',
      'Pediu oração pela mãe, que será operada.\nLigar de novo na terça-feira.',
      1,
    ),
    contato(codPessoa, '2026-02-05 09:40', 'Combinamos a carona para o encontro & o lanche.', 4),
    contato(codPessoa, '2026-01-20 18:05', 'Não atendeu.'),
  ]);
  // A null code matches no option, so a contact without form or rating is listed with null
  // descriptions.
  const descricaoDe = (opcoes: typeof FORMAS, codigo: number | null) =>
    opcoes.find((opcao) => opcao.codigo === codigo)?.descricao ?? null;

  return {
    'GET ListarFormaContato': (pedido) => {
      exigirLider(pedido);
      return lista
        .filter(({ codPessoa }) => codPessoa === Number(pedido.consulta.CodigoParticipante))
        .map(({ codUsuario, codFormaContato, codAvaliacao, ...resto }) => ({
          ...resto,
          nomeUsuario: pessoaDe(codUsuario).nome,
          descFormaContato: descricaoDe(FORMAS, codFormaContato),
          descAvaliacao: descricaoDe(AVALIACOES_DO_CONTATO, codAvaliacao),
        }));
    },
    'GET ComboFormaContato': () => FORMAS,
    'GET BuscarContato': (pedido) => {
      exigirLider(pedido);
      // The look-up refuses an unknown person before the blank contact is handed out.
      const { codigo } = pessoaDe(pedido.consulta.CodigoPessoa);
      return { codigo: 0, codIgreja: 1, codPessoa: codigo, codUsuario: 0, descricao: null };
    },
    'POST SalvarContato': (pedido) => {
      exigirLider(pedido);
      const { CodPessoa, CodUsuario, CodFormaContato, CodAvaliacao, Descricao } = pedido.corpo;
      // A contact can be saved only under the code of the person who makes the request.
      if (!Descricao || CodUsuario !== pedido.pessoa.codigo) {
        throw new Recusa(400, 'Informe o assunto tratado.');
      }
      // The Swedish locale writes local time as '2026-03-12 20:15:42'; the first 16 characters
      // drop the seconds and leave the form that `contato` splits.
      const agora = new Date().toLocaleString('sv-SE').slice(0, 16);
      // The fields after the spread must stay after it, since they replace the sample author and
      // the null codes that `contato` fills in.
      lista.unshift({
        ...contato(pessoaDe(CodPessoa).codigo, agora, Descricao),
        codUsuario: CodUsuario,
        codFormaContato: CodFormaContato,
        codAvaliacao: CodAvaliacao,
      });
      return '';
    },
  };
};
