/*
 * Builds three sample visits and serves them to the leader, who can list them, open one and save
 * it. The visits live in a variable of the area, so a saved visit is what later reads return until
 * the area is built again. A visit that is not in the list is refused rather than added.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import { type Area, Recusa } from '../../pedido.ts';

/** The visits that the leader was asked to make. */
export const visitas: Area = ({ pessoas }) => {
  const parceiro = (codPessoa: number, funcao = 'DIÁCONO') => ({
    codPessoa,
    nomeParceiro: pessoas.find(({ codigo }) => codigo === codPessoa)?.nome ?? '',
    funcao,
  });
  // Odd and even codes give different samples: visits 1 and 3 get an instruction and two partners,
  // visit 2 gets neither. Person 106 appears twice among the participants with different
  // functions, so `codPessoa` is not unique there. The final map fills in null for `resposta` and
  // `selecao` first, so that question 4 keeps its answer '2020' and the first two carry both keys
  // as null.
  const visita = (codVisita: number, codAnfitriao: number, dias: number, realizado: boolean) => ({
    codVisita,
    codAnfitriao,
    nomeAnfitriao: pessoas.find(({ codigo }) => codigo === codAnfitriao)?.nome ?? '',
    nome: codVisita % 2 ? 'Visita de boas-vindas' : 'Visita a quem está doente e não pode sair de casa',
    realizado,
    dataRegistro: `${diaDaIgreja(-dias)}T00:00:00`,
    dataVisita: realizado ? `${diaDaIgreja(-3)}T00:00:00` : null,
    diasVisita: dias,
    naoQuerVisita: false,
    bairro: 'Jardim das Flores',
    instrucao: codVisita % 2 ? '<p>Combine a hora <strong>por telefone</strong> e leve um boletim.</p>' : '',
    parceiros: codVisita % 2 ? [parceiro(104), parceiro(105)] : [],
    participanteMinisterio: [parceiro(106), parceiro(106, 'MÚSICO'), parceiro(107)],
    questionario: [
      { codigo: 1, codPergunta: 11, codVisita, tipoResposta: 'T', pergunta: 'Pelo que a família pede oração?' },
      { codigo: 2, codPergunta: 12, codVisita, tipoResposta: 'N', pergunta: 'Quantas pessoas moram na casa?' },
      {
        codigo: 3,
        codPergunta: 13,
        codVisita,
        tipoResposta: 'S',
        pergunta: 'A família quer outra visita?',
        selecao: 'Sim;Não;Mais tarde',
      },
      { codigo: 4, codPergunta: 14, codVisita, tipoResposta: 'D', pergunta: 'Desde quando?', resposta: '2020' },
    ].map((pergunta) => ({ resposta: null as string | null, selecao: null as string | null, ...pergunta })),
  });
  let lista = [visita(1, 151, 12, false), visita(2, 152, 30, false), visita(3, 153, 5, true)];
  return {
    'GET ListarVisita': ({ pessoa }) => (pessoa.lider ? lista : []),
    'GET BuscarVisita': ({ consulta: { CodVisita } }) => lista.find(({ codVisita }) => codVisita === Number(CodVisita)),
    'POST SalvarVisita': ({ corpo }) => {
      if (!lista.some(({ codVisita }) => codVisita === corpo.codVisita)) {
        throw new Recusa(400, { mensagem: 'Visita não localizada.' });
      }
      // The body takes the place of the whole visit and is not merged with it, so it has to carry
      // every field that later reads need.
      lista = lista.map((outra) => (outra.codVisita === corpo.codVisita ? corpo : outra));
      return 'Visita salva.';
    },
  };
};
