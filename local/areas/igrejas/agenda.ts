import { diaDaIgreja, type Celebracao } from '../../dados/celebracoes.ts';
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
    tipoAgenda: 3,
    codCultoEquipe: 31,
    situacaoEscala: 0,
    dia: diaDaIgreja(2),
    hora: '18:00',
    titulo: 'Recepção',
    descricao: 'Celebração da noite',
    imagem: 'culto-de-domingo',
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

export const agenda: Area = (dados) => ({
  'GET ListarAgendaIgreja': ({ visitante }) =>
    [...dados.celebracoes.map(daCelebracao), ...outros()]
      .filter(({ dia, tipoAgenda }) => dia < diaDaIgreja(DIAS_DA_AGENDA) && (!visitante || tipoAgenda !== 3))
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
