/**
 * Spreads ten sample trades over 34 people and gives each a made-up set of contact details. The
 * result is computed once, when the module loads, and is looked up by the person's code; a code
 * without an entry gives undefined. Everything derives from the position in the sequence, so the
 * same person gets the same record at every start.
 */
type Registro = Record<string, unknown>;

/** Profession, company, city, website and what the person says of their work. */
const OFERTAS: [string, string, string, string, string][] = [
  [
    'ELETRICISTA',
    'Luz Certa Instalações',
    'São Paulo',
    'www.luzcerta.example',
    'Instalações residenciais, quadros de luz e <b>laudos</b>. Atendo aos sábados.',
  ],
  ['ADVOGADO', 'Prado & Monteiro Advocacia', 'São Paulo', 'https://pradomonteiro.example/familia', ''],
  [
    'COSTUREIRA',
    '',
    'Guarulhos',
    '',
    '<p>Faço:</p><ul><li>barras e ajustes</li><li>vestidos de festa</li><li>uniformes escolares</li></ul>',
  ],
  [
    'DENTISTA',
    'Sorriso da Vila Odontologia',
    'Osasco',
    'sorrisodavila.example',
    'Clínica geral e odontopediatria. Veja os <a href="https://sorrisodavila.example/convenios">convênios aceitos</a>.',
  ],
  ['MOTORISTA', '', '', '', 'Viagens, mudanças pequenas e transporte para retiros.'],
  [
    'PROFESSOR DE MÚSICA',
    'Escola de Música Harpa e Voz',
    'São Paulo',
    'https://harpaevoz.example',
    'Violão, teclado e canto, para todas as idades.',
  ],
  [
    'MECÂNICO DE MANUTENÇÃO DE MÁQUINAS AGRÍCOLAS E INDUSTRIAIS',
    'Oficina e Retífica Irmãos Vasconcelos de São José do Vale do Rio Preto Ltda.',
    'São José do Vale do Rio Preto',
    'https://www.retificairmaosvasconcelos.example/servicos/manutencao-preventiva',
    'Revisão e conserto de tratores, colheitadeiras e geradores.',
  ],
  ['PSICÓLOGO', '', 'São Paulo', '', 'Atendimento de adolescentes e casais, também a distância.'],
  [
    'COZINHEIRO',
    'Tempero da Rute',
    'Santo André',
    '',
    'Marmitas, bolos e salgados para festas. Encomendas com dois dias de antecedência.',
  ],
  ['ENGENHEIRO CIVIL', 'Alicerce Projetos', 'São Paulo', 'alicerce.example', 'Reformas, projetos e regularização.'],
];

/** The work that some people of the church tell others about, by the person's code. */
export const OFICIOS: Record<number, Registro> = Object.fromEntries(
  Array.from({ length: 34 }, (_, indice) => {
    // The ten trades repeat in order, so the first four occur four times and the others three.
    const [descProfissao, empNome, empCidade, empHttp, euSeiFazer] = OFERTAS[indice % OFERTAS.length];
    // Has to keep four digits for the phone numbers to fit: position 1 gives 1263, hence (11)
    // 97126-1263 and (11) 4263-1263. The last position, 33, gives 9679; from position 35 on there
    // would be five digits.
    const fim = String(1000 + indice * 263);
    const oficio = {
      descProfissao,
      empNome,
      empCidade,
      empUf: 'SP',
      empCelular: `(11) 97${fim.slice(0, 3)}-${fim}`,
      empTelefone: indice % 3 ? `(11) 4${fim.slice(-3)}-${fim}` : '',
      empEmail: `contato${indice + 1}@trabalho.example`,
      empHttp,
      euSeiFazer,
    };
    // Codes run from 104 to 401 in steps of nine, which leaves out the demo users 101 to 103.
    return [104 + indice * 9, oficio];
  }),
);
