/** A worship service on one day. The same service comes again every week, under the same code. */
export interface Celebracao {
  codCulto: number;
  titulo: string;
  /** "yyyy-MM-dd" */
  dia: string;
  hora: string;
  lugar: string;
  imagem: string;
  /** A text that the church wrote as HTML; not every service has one. */
  texto?: string;
}

const DIA = 86_400_000;
const SEMANAS = 9;

const TEMPLO = 'Igreja Vereda Viva - Sede';
export const CAPELA = 'Igreja Vereda Viva - Jardim das Flores';

const COM_CRIANCAS = `
  <p>Chegue <strong>quinze minutos antes</strong>: a recepção das crianças abre às 9h.</p>
  <ul><li>Estacionamento pela Rua das Acácias</li><li>Intérprete de Libras na primeira fila</li></ul>
  <p>Dúvidas? Fale com a <a href="https://veredaviva.example/contato">secretaria</a>.</p>`;

type Semanal = Omit<Celebracao, 'dia'>;

/** The services of each weekday, from Sunday on. Every day has one, so there is always one today and tomorrow. */
const SEMANA: Semanal[][] = [
  [
    {
      codCulto: 11,
      titulo: 'Celebração da família',
      hora: '09:30',
      lugar: TEMPLO,
      imagem: 'culto-de-domingo',
      texto: COM_CRIANCAS,
    },
    { codCulto: 12, titulo: 'Celebração da noite', hora: '18:30', lugar: TEMPLO, imagem: 'noite-de-louvor' },
  ],
  [{ codCulto: 13, titulo: 'Oração ao amanhecer', hora: '06:30', lugar: CAPELA, imagem: 'retiro' }],
  [{ codCulto: 14, titulo: 'Noite de ensino', hora: '19:30', lugar: TEMPLO, imagem: 'escola-biblica' }],
  [
    {
      codCulto: 15,
      titulo: 'Quarta-feira de oração e ação de graças pelas famílias do bairro',
      hora: '19:30',
      lugar: TEMPLO,
      imagem: '',
      texto: '<p>Traga um pedido de oração por escrito.</p>',
    },
  ],
  [{ codCulto: 16, titulo: 'Tarde da esperança', hora: '15:00', lugar: CAPELA, imagem: 'ceia-do-senhor' }],
  [
    {
      codCulto: 17,
      titulo: 'Noite dos jovens',
      hora: '20:00',
      lugar: TEMPLO,
      imagem: 'conferencia-de-jovens',
      texto: '<p>Depois da celebração há lanche na cantina.</p>',
    },
  ],
  [{ codCulto: 18, titulo: 'Encontro de casais', hora: '19:00', lugar: CAPELA, imagem: 'encontro-de-casais' }],
];

/** The date in so many days, as "yyyy-MM-dd" in the church's time zone. */
export const diaDaIgreja = (dias = 0) =>
  new Date(Date.now() + dias * DIA).toLocaleDateString('sv-SE', { timeZone: 'America/Sao_Paulo' });

/** All worship services of the last weeks, today and the next weeks, by date. */
export const criarCelebracoes = (): Celebracao[] =>
  Array.from({ length: 14 * SEMANAS }, (_, dias) => diaDaIgreja(dias - 7 * SEMANAS)).flatMap((dia) =>
    SEMANA[new Date(dia).getUTCDay()].map((culto) => ({ ...culto, dia })),
  );
