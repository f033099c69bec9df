import { diaDaIgreja, type Celebracao } from '../../dados/celebracoes.ts';
import type { Dados } from '../../dados/dados.ts';
import type { Pessoa } from '../../dados/pessoas.ts';
import type { Area } from '../../pedido.ts';

const CULTO = 1;
const DIAS_DA_AGENDA = 15;

interface Item {
  tipoAgenda: number;
  dia: string;
  hora: string;
  titulo: string;
  descricao: string;
  imagem: string;
  codCulto?: number;
  linkPaginaWeb?: string;
  situacaoEscala?: number;
  codCultoEquipe?: number;
}

/** What a church's agenda holds beside its celebrations. */
const outros = (): Item[] => [
  {
    tipoAgenda: 2,
    codCulto: 1,
    dia: diaDaIgreja(4),
    hora: '19:30',
    titulo: 'Conferência de jovens: três noites, uma só voz',
    descricao: 'Ginásio do Colégio Municipal',
    imagem: 'conferencia-de-jovens',
    linkPaginaWeb: 'https://inscricoes.veredaviva.example/evento/1',
  },
  {
    tipoAgenda: 4,
    dia: diaDaIgreja(6),
    hora: '14:00',
    titulo: 'Ensaio do coral',
    descricao: 'Sala 3, piso superior',
    imagem: 'noite-de-louvor',
  },
  {
    tipoAgenda: 5,
    codCulto: 1,
    dia: diaDaIgreja(9),
    hora: '20:00',
    titulo: 'Escola bíblica: primeira aula do semestre',
    descricao: 'Auditório',
    imagem: 'escola-biblica',
    linkPaginaWeb: 'https://inscricoes.veredaviva.example/ensino/1',
  },
];

const daCelebracao = ({ lugar, ...celebracao }: Celebracao): Item => ({
  ...celebracao,
  tipoAgenda: CULTO,
  descricao: lugar,
});

const escrito = (dia: string, opcoes: Intl.DateTimeFormatOptions) =>
  new Date(dia).toLocaleDateString('pt-BR', { ...opcoes, timeZone: 'UTC' });

/** The celebrations at which the person is on duty. */
const plantoes = ({ celebracoes, escalas, ministerios }: Dados, { codigo }: Pessoa): Item[] =>
  escalas.plantoes
    .filter(({ codPessoa }) => codPessoa === codigo)
    .map(({ codCelebracao, codCultoEquipe, codMinisterio, situacaoEscala }) => ({
      ...celebracoes[codCelebracao - 1],
      tipoAgenda: 3,
      codCulto: undefined,
      codCultoEquipe,
      situacaoEscala,
      titulo: ministerios.lista.find((ministerio) => ministerio.codMinisterio === codMinisterio)?.descMinisterio ?? '',
      descricao: celebracoes[codCelebracao - 1].titulo,
    }));

export const agenda: Area = (dados) => ({
  'GET ListarAgendaIgreja': (pedido) =>
    [...dados.celebracoes.map(daCelebracao), ...outros(), ...(pedido.visitante ? [] : plantoes(dados, pedido.pessoa))]
      .filter(({ dia }) => dia < diaDaIgreja(DIAS_DA_AGENDA))
      .sort((a, b) => (a.dia + a.hora).localeCompare(b.dia + b.hora))
      .map(({ imagem, dia, ...item }) => ({
        ...item,
        data: `${dia}T00:00:00`,
        dia: Number(dia.slice(-2)),
        mesAbreviado: escrito(dia, { month: 'short' }).replace('.', ''),
        diaSemana: escrito(dia, { weekday: 'long' }).replace('-feira', ''),
        largeimage: imagem && `${dados.enderecoDosArquivos}destaques/${imagem}.jpg`,
      })),
});
