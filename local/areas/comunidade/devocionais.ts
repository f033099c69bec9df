/*
 * Offers reading plans divided into days and remembers which days each person has read. The
 * constant plans are turned into coded plans once, when the area is created, and the read marks
 * are sets of day codes kept beside them. The overview and detail handlers combine the two, while
 * the two POST handlers change the marks after checking the day code.
 */
import { PorPessoa } from '../../dados/por-pessoa.ts';
import { Recusa, type Area } from '../../pedido.ts';

interface Plano {
  titulo: string;
  imagem: string;
  descricao: string;
  /**
   * A day has no number of its own: its position gives it one, so inserting a day in the middle
   * shifts the codes of those after it.
   */
  dias: [titulo: string, texto: string, versiculo: string][];
}

const LINK = '<a href="https://veredaviva.example/devocionais">Leia também no site da igreja</a>';

/**
 * Position decides the plan's code too, starting at 1, and read marks refer to codes built from
 * it, so new plans belong at the end. A plan can hold up to 100 days before codes collide: day 101
 * of plan 1 would be 201, the first day of plan 2.
 */
const PLANOS: Plano[] = [
  {
    titulo: 'Água no deserto',
    imagem: 'destaques/retiro.jpg',
    descricao: `<p>Oito dias para quem atravessa um tempo <strong>seco</strong>. Reserve dez minutos, de preferência pela manhã.</p><p>${LINK}.</p>`,
    dias: [
      [
        'Quando a fonte seca',
        'Há dias em que a oração parece não passar do teto.',
        'O Senhor é o meu pastor; nada me faltará.',
      ],
      ['Um poço no caminho', 'Agar não viu o poço até que Deus lhe abriu os olhos.', 'Tu és o Deus que me vê.'],
      ['Água da rocha', 'O socorro veio de onde ninguém procurava.', 'Quem tem sede, venha.'],
      [
        'Descansar não é desistir',
        'Elias comeu, bebeu e dormiu de novo.',
        'Vinde a mim, todos os que estais cansados.',
      ],
      [
        'A árvore junto ao ribeiro',
        'As raízes crescem onde ninguém vê.',
        'Ele será como a árvore plantada junto às águas.',
      ],
      ['Repartir o cantil', 'Quem recebeu água sabe o valor de um copo.', 'Dai, e ser-vos-á dado.'],
      [
        'Sinais de chuva',
        'Uma nuvem do tamanho da mão de um homem.',
        'Os que semeiam em lágrimas segarão com alegria.',
      ],
      ['Rios no ermo', 'O deserto não é o fim da estrada.', 'Porei um caminho no deserto e rios no ermo.'],
    ],
  },
  {
    titulo: 'Três conversas sobre dinheiro, trabalho e descanso para casais que acabaram de começar a vida juntos',
    imagem: 'destaques/encontro-de-casais.jpg',
    descricao: '<p>Para ler a dois.</p>',
    dias: [
      ['O que é nosso', 'Comecem contando um ao outro o que aprenderam em casa.', 'Melhor é serem dois do que um.'],
      ['O que falta', 'Nem toda falta é urgente.', 'Não andeis ansiosos por coisa alguma.'],
      ['O que sobra', 'Uma tarde livre também é riqueza.', 'Aquietai-vos.'],
    ],
  },
  { titulo: 'Salmos para a semana', imagem: '', descricao: '<p>Em preparação.</p>', dias: [] },
  {
    titulo: 'Uma palavra por dia',
    imagem: 'destaques/noite-de-louvor.jpg',
    descricao: '',
    dias: [['Gratidão', 'Anote três motivos antes de dormir.', 'Em tudo dai graças.']],
  },
];

/** The code of a day contains that of its plan: day 3 of plan 2 is 203. */
const codigoDoDia = (codPlano: number, dia: number) => codPlano * 100 + dia;

export const devocionais: Area = (dados) => {
  // Passes a function rather than a finished set, so that each call makes a separate one. A new
  // set already holds 201 and 401: the first of three days of plan 2 and the only day of plan 4,
  // which gives about 33 and 100 percent read.
  const lidos = new PorPessoa<Set<number>>(() => new Set([201, 401]));
  // Handlers work on these copies, and `PLANOS` itself stays unchanged. The second day of the
  // first plan gets `dia` 2 and code 1 * 100 + 2 = 102.
  const planos = PLANOS.map((plano, indice) => ({
    ...plano,
    codigo: indice + 1,
    dias: plano.dias.map(([titulo, texto, versiculo], posicao) => ({
      codigo: codigoDoDia(indice + 1, posicao + 1),
      dia: posicao + 1,
      titulo,
      descricao: `<p>${texto}</p><p>Leia o texto com calma, mais de uma vez. O que ele diz para o seu dia de hoje? Anote uma frase e converse sobre ela com alguém da sua família ou da sua célula.</p>`,
      versiculo: `<p>${versiculo}</p>`,
    })),
  }));
  // The short form shared by the list and the detail view. A plan with an empty image name keeps
  // it empty instead of getting the bare base address.
  const apresentar = ({ codigo, titulo, imagem }: (typeof planos)[number]) => ({
    codigo,
    titulo,
    urlThumbnail: imagem && dados.enderecoDosArquivos + imagem,
  });
  // Returns the code it was given, so that it can sit inside the `add` and `delete` calls: it
  // throws before either runs. The comparison is strict, so a code sent as text is refused as
  // unknown.
  const diaConhecido = (codigo: number) => {
    if (!planos.some(({ dias }) => dias.some((dia) => dia.codigo === codigo))) {
      throw new Recusa(400, 'Dia do devocional não localizado.');
    }
    return codigo;
  };

  // `void` in the two POST handlers discards what `add` and `delete` return, so they answer
  // undefined. Marking the same day twice changes nothing further.
  return {
    'GET ObterDevocionais': ({ pessoa }) =>
      planos.map((plano) => {
        const feitos = plano.dias.filter(({ codigo }) => lidos.de(pessoa.codigo).has(codigo)).length;
        // Not rounded. The `|| 1` covers a plan without days, where 0 / 0 would give NaN instead
        // of 0.
        return { ...apresentar(plano), percentualLido: (100 * feitos) / (plano.dias.length || 1) };
      }),
    'GET ObterDetalhesDevocionais': ({ pessoa, consulta: { codDevocional } }) => {
      const plano = planos.find(({ codigo }) => codigo === Number(codDevocional));
      // An unknown plan code answers undefined rather than an error.
      return (
        plano && {
          devocional: { ...apresentar(plano), descricao: plano.descricao },
          devocionaisDias: plano.dias.map((dia) => ({ ...dia, lido: lidos.de(pessoa.codigo).has(dia.codigo) })),
        }
      );
    },
    'POST MarcarDevocionalComoLido': ({ pessoa, corpo }) =>
      void lidos.de(pessoa.codigo).add(diaConhecido(corpo.codigo)),
    'POST MarcarDevocionalComoNaoLido': ({ pessoa, corpo }) =>
      void lidos.de(pessoa.codigo).delete(diaConhecido(corpo.codigo)),
  };
};
