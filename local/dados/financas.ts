/*
 * Builds campaigns, the monthly pledges of one member and the contributions of two people. Pledges
 * are dated relative to today and contributions by fixed months of this year and the last. Small
 * helpers derive the payment state and the payment slip, so a slip appears only on something
 * unpaid.
 */
import { diaDaIgreja } from './celebracoes.ts';

export interface Campanha {
  codigo: number;
  titulo: string;
  descricao: string;
  /**
   * May be 0, as in campaign 3, so check it before dividing by it. The amount raised can also
   * exceed it: campaign 2 has 15,600 of 12,000.
   */
  meta: number;
  totalArrecadado: number;
  dataInicial: string;
  /**
   * Null for a campaign without a fixed end.
   */
  dataFinal: string | null;
  urlBanner: string;
}

/** One month of a person's pledge. */
export interface Parcela {
  codParcela: number;
  codCampanha: number;
  codPessoa: number;
  pago: boolean;
  dataVcto: string;
  valor: number;
  boletoLink?: string;
  boletoCodigoPagamento?: string;
}

export interface Lancamento {
  codPessoa: number;
  dataEmissao: string;
  descTipoContribuicao: string;
  valor: number;
  pago: boolean;
  linkBoleto?: string;
}

const [MARINA, JOSUE] = [101, 102];
/**
 * In days. Instalments are therefore 30 days apart and need not fall on the same day of the month.
 */
const MES = 30;
/**
 * Read once when the module loads; later calls keep that year.
 */
const ANO = Number(diaDaIgreja(0).slice(0, 4));

/**
 * `meses` counts from now: negative is paid, 0 is due today and carries the slip, positive is
 * unpaid and has no slip yet. Spreading `false` adds nothing, so the slip fields are absent then,
 * not undefined.
 */
const parcela = (codParcela: number, meses: number, valor: number): Parcela => ({
  codParcela,
  codCampanha: 2,
  codPessoa: MARINA,
  pago: meses < 0,
  dataVcto: `${diaDaIgreja(meses * MES)}T00:00:00`,
  valor,
  ...(meses === 0 && {
    boletoLink: 'https://veredaviva.example/boleto/2',
    boletoCodigoPagamento: '34191.79001 01043.510047 91020.150008 8 99990000004500',
  }),
});

/**
 * `mes` needs two digits, since it goes straight into the date and the link, and '06' selects the
 * description for missions.
 */
const lancamento = (codPessoa: number, ano: number, mes: string, valor: number, pago = true): Lancamento => ({
  codPessoa,
  dataEmissao: `${ano}-${mes}-05T00:00:00`,
  descTipoContribuicao: mes === '06' ? 'Oferta para missões entre povos que ainda não têm a Bíblia' : 'Dízimo',
  valor,
  pago,
  linkBoleto: pago ? undefined : `https://veredaviva.example/boleto/${ano}${mes}`,
});

/** Campaigns with their pledges, and what people gave; the member takes part in the second campaign. */
export function criarFinancas() {
  // The contributions are not sorted by date: the unpaid months 11 and 10 follow those of last
  // year.
  return {
    financas: {
      campanhas: [
        {
          codigo: 1,
          titulo: 'Construção do novo templo',
          descricao:
            '<p>Paredes, telhado e um lugar para <strong>trezentas crianças</strong>.</p><ul><li>Fase 1: fundação</li></ul>',
          meta: 850_000,
          totalArrecadado: 527_000,
          dataInicial: `${ANO - 1}-03-01T00:00:00`,
          dataFinal: `${ANO + 1}-12-31T00:00:00`,
          urlBanner: 'destaques/construcao-do-novo-templo.jpg',
        },
        {
          codigo: 2,
          titulo: 'Campanha do agasalho',
          descricao: '<p>Cobertores para quem dorme na rua.</p>',
          meta: 12_000,
          totalArrecadado: 15_600,
          dataInicial: `${ANO}-05-01T00:00:00`,
          dataFinal: null,
          urlBanner: 'destaques/campanha-do-agasalho.jpg',
        },
        {
          codigo: 3,
          titulo: 'Cestas básicas para as famílias atingidas pelas enchentes do Alto da Serra',
          descricao: '',
          meta: 0,
          totalArrecadado: 0,
          dataInicial: `${ANO}-12-01T00:00:00`,
          dataFinal: null,
          urlBanner: '',
        },
      ] as Campanha[],
      parcelas: [
        parcela(501, -2, 45),
        parcela(502, -1, 45),
        parcela(503, 0, 45),
        parcela(504, 1, 45),
        parcela(505, 2, 45),
      ],
      /** Campaigns that a person has left, by code and person. */
      encerradas: new Set<string>(),
      lancamentos: [
        ...['09', '08', '07', '06', '05'].map((mes) => lancamento(MARINA, ANO, mes, mes === '06' ? 80.5 : 250)),
        ...['12', '11'].map((mes) => lancamento(MARINA, ANO - 1, mes, 230)),
        lancamento(MARINA, ANO, '11', 250, false),
        lancamento(MARINA, ANO, '10', 250, false),
        lancamento(JOSUE, ANO, '09', 300),
      ],
    },
  };
}
