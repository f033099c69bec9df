/*
 * Builds one agenda for the coming days out of celebrations, dated offers, a rehearsal and, for a
 * signed-in person, their duties. Each source is first turned into the common `Item`, and only
 * then are all of them filtered, sorted and formatted together. A duty starts as the entry of its
 * celebration and overrides some fields; `codCelebracao` counts from 1, so the celebrations must
 * stay in the order of their codes.
 */
import { diaDaIgreja, type Celebracao } from '../../dados/celebracoes.ts';
import type { Dados } from '../../dados/dados.ts';
import { levouA } from '../../dados/escalas.ts';
import { paginaDaOferta, type Oferta } from '../../dados/ofertas.ts';
import type { Pessoa } from '../../dados/pessoas.ts';
import type { Area } from '../../pedido.ts';

/**
 * The kinds 3 and 4 are also taken, by duties and the rehearsal, which write them directly.
 */
const [CULTO, EVENTO, ENSINO] = [1, 2, 5];
/**
 * The end is exclusive: today and the 14 days after it are shown.
 */
const DIAS_DA_AGENDA = 15;

interface Item {
  tipoAgenda: number;
  /**
   * Written as year, month and day, because the agenda compares it as text and takes its last two
   * characters as the day.
   */
  dia: string;
  hora: string;
  titulo: string;
  descricao: string;
  imagem: string;
  codCulto?: number;
  linkPaginaWeb?: string;
  situacaoEscala?: number;
  codCultoEquipe?: number;
  codigo?: number;
}

/**
 * A function, so that the date is worked out again for each request.
 */
const ensaio = (): Item => ({
  tipoAgenda: 4,
  dia: diaDaIgreja(6),
  hora: '14:00',
  titulo: 'Ensaio do coral',
  descricao: 'Sala 3, piso superior',
  imagem: 'destaques/noite-de-louvor.jpg',
});

/** The events and classes with a date, as they are offered for enrolment. */
const daOferta = (oferta: Oferta): Item[] =>
  oferta.dias === undefined
    ? []
    : [
        {
          tipoAgenda: oferta.ehEvento ? EVENTO : ENSINO,
          codCulto: oferta.codigo,
          dia: diaDaIgreja(oferta.dias),
          hora: oferta.hora,
          titulo: oferta.nome,
          descricao: oferta.endereco,
          imagem: oferta.imagem,
          linkPaginaWeb: paginaDaOferta(oferta),
        },
      ];

/**
 * The other fields of the celebration pass through unchanged. An image name 'coral' becomes
 * 'destaques/coral.jpg', and an empty one stays empty.
 */
const daCelebracao = ({ lugar, imagem, ...celebracao }: Celebracao): Item => ({
  ...celebracao,
  imagem: imagem && `destaques/${imagem}.jpg`,
  tipoAgenda: CULTO,
  descricao: lugar,
});

/**
 * A bare date is read as midnight UTC, which is still the day before in Brazil. UTC comes last so
 * that the options cannot change it.
 */
const escrito = (dia: string, opcoes: Intl.DateTimeFormatOptions) =>
  new Date(dia).toLocaleDateString('pt-BR', { ...opcoes, timeZone: 'UTC' });

/** The celebrations at which the person is on duty. */
const plantoes = ({ celebracoes, escalas, ministerios }: Dados, { codigo }: Pessoa): Item[] =>
  escalas.plantoes
    .filter(({ codPessoa }) => codPessoa === codigo)
    .map((plantao) => ({
      ...daCelebracao(celebracoes[plantao.codCelebracao - 1]),
      tipoAgenda: 3,
      codCulto: undefined,
      codCultoEquipe: plantao.codCultoEquipe,
      codigo: escalas.ofertas.find((oferta) => levouA(oferta, plantao))?.codigo,
      situacaoEscala: plantao.situacaoEscala,
      titulo:
        ministerios.lista.find(({ codMinisterio }) => codMinisterio === plantao.codMinisterio)?.descMinisterio ?? '',
      descricao: celebracoes[plantao.codCelebracao - 1].titulo,
    }));

/**
 * Day and hour are joined into one sort key, so hours need two digits. The formatting runs last
 * because it replaces `dia` with a number, which the filter and the sort could not use.
 */
export const agenda: Area = (dados) => ({
  'GET ListarAgendaIgreja': (pedido) =>
    [
      ...dados.celebracoes.map(daCelebracao),
      ...dados.ofertas.lista.flatMap(daOferta),
      ensaio(),
      ...(pedido.visitante ? [] : plantoes(dados, pedido.pessoa)),
    ]
      .filter(({ dia }) => dia >= diaDaIgreja() && dia < diaDaIgreja(DIAS_DA_AGENDA))
      .sort((a, b) => (a.dia + a.hora).localeCompare(b.dia + b.hora))
      .map(({ imagem, dia, ...item }) => ({
        ...item,
        data: `${dia}T00:00:00`,
        dia: Number(dia.slice(-2)),
        mesAbreviado: escrito(dia, { month: 'short' }).replace('.', ''),
        diaSemana: escrito(dia, { weekday: 'long' }).replace('-feira', ''),
        largeimage: imagem && dados.enderecoDosArquivos + imagem,
      })),
});
