/** One series of numbers. Its name is empty where the chart shows none. */
export interface SerieGrafico {
  label: string;
  /** null leaves a gap in the drawing, where the service has no number. */
  data: (number | null)[];
}

/** What `app-grafico` draws. */
export interface DadosDoGrafico {
  labels: string[];
  data: SerieGrafico[];
}

/**
 * The service sends a chart as a table in JSON: a row of headings, then label and numbers of each row. Whatever stands
 * after the first number belongs to the second series. A number that is missing at the end of a row is null, so that the
 * later ones keep their places. A text that is no table gives an empty chart.
 */
export function organizarDadosGrafico(texto: string | null | undefined): DadosDoGrafico {
  const [titulos = [], ...lidas] = lerTabela(texto);
  const linhas = lidas.map((linha) => [...linha, ...titulos.slice(linha.length).map(() => null)]);
  const valores = [linhas.map((linha) => linha.slice(1, 2)), linhas.map((linha) => linha.slice(2))];
  return {
    labels: linhas.map(([rotulo]) => String(rotulo ?? '')),
    data: valores
      .map((serie, indice) => ({ label: String(titulos[indice + 1] ?? ''), data: serie.flat().map(numeroOuFalta) }))
      .filter(({ label, data }, indice) => !indice || label || data.length),
  };
}

/** Joins all series into one, because a pie has a single list of numbers. */
export const emUmaSerie = ({ labels, data }: DadosDoGrafico): DadosDoGrafico => ({
  labels,
  data: [{ label: data[0]?.label ?? '', data: data.flatMap((serie) => serie.data) }],
});

const numeroOuFalta = (valor: unknown) => (valor === null ? null : Number(valor));

function lerTabela(texto: string | null | undefined): unknown[][] {
  try {
    const tabela: unknown = JSON.parse(texto ?? '');
    return Array.isArray(tabela) ? tabela.filter(Array.isArray) : [];
  } catch {
    return [];
  }
}
