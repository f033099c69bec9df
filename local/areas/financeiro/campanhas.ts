/*
 * Shows campaigns with a person's share in them, and starts, ends and bills that person's pledges.
 * A pledge is a set of monthly instalments in `financas.parcelas`; the totals and flags are worked
 * out from them on each request. Ending a pledge also leaves a mark in `financas.encerradas`,
 * keyed by campaign and person, which joining again removes.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import type { Campanha, Parcela } from '../../dados/financas.ts';
import { type Area, Recusa } from '../../pedido.ts';

/**
 * Days per month, used to step from one instalment to the next.
 */
const MES = 30;
const soma = (parcelas: Parcela[]) => parcelas.reduce((total, { valor }) => total + valor, 0);

/** Campaigns, and the pledges of a person. */
export const campanhas: Area = ({ financas }) => {
  const parcelasDe = (codPessoa: number, codCampanha: number) =>
    financas.parcelas.filter((parcela) => parcela.codPessoa === codPessoa && parcela.codCampanha === codCampanha);
  const descrever = (campanha: Campanha, codPessoa: number) => {
    const parcelas = parcelasDe(codPessoa, campanha.codigo);
    const pagas = parcelas.filter(({ pago }) => pago);
    const pendentes = parcelas.filter(({ pago }) => !pago);
    const { meta, totalArrecadado, codigo } = campanha;
    // A goal of 0 gives 0 percent instead of a division by zero; 250 raised of 1000 gives 25.
    // After a pledge has ended, the paid instalments remain, so `participou` can stay true while
    // the mark in `encerradas` turns `participando` false.
    return {
      ...campanha,
      percentualArrecadado: meta ? Math.round((totalArrecadado / meta) * 100) : 0,
      linkPaginaWeb: `https://veredaviva.example/campanhas/${codigo}`,
      participando: parcelas.length > 0 && !financas.encerradas.has(`${codigo}-${codPessoa}`),
      participou: parcelas.length > 0,
      totalParticipacaoPago: soma(pagas),
      totalParticipacaoPendente: soma(pendentes),
      lancamentosPagos: pagas.length,
      lancamentosPendentes: pendentes.length,
    };
  };
  // Takes any value because the route that ends a pledge may pass false, which `Number` turns into
  // 0.
  const campanhaDe = (codigo: unknown) => {
    const campanha = financas.campanhas.find((outra) => outra.codigo === Number(codigo));
    if (!campanha) {
      throw new Recusa(400, { mensagem: 'Campanha não localizada.' });
    }
    return campanha;
  };

  return {
    'GET ObterCampanhasAtivas': ({ pessoa }) =>
      financas.campanhas.map((campanha) => descrever(campanha, pessoa.codigo)),
    'GET ObterDetalhesCampanha': ({ pessoa, consulta: { codigo } }) => descrever(campanhaDe(codigo), pessoa.codigo),
    'GET ObterPagamentosCampanha': ({ pessoa, consulta: { codigo } }) =>
      parcelasDe(pessoa.codigo, campanhaDe(codigo).codigo).map(({ codPessoa: _, codCampanha: _campanha, ...p }) => p),

    'POST ParticiparCampanha': ({ pessoa, corpo: { valor, repeticoes, diaVcto, codCampanha } }) => {
      const { codigo } = campanhaDe(codCampanha);
      const [meses, dia] = [Number(repeticoes), Number(diaVcto)];
      // The value must arrive as a number, while months and day may be text and are converted
      // above.
      if (typeof valor !== 'number' || valor <= 0) {
        return { sucesso: false, mensagem: 'Informe o valor da contribuição.' };
      }
      // Written as a negated whole so that NaN, which fails every comparison, is refused as well.
      // Months run from 1 to 60 and must be whole.
      if (!(Number.isInteger(meses) && meses > 0 && meses <= 60 && dia >= 1 && dia <= 31)) {
        return { sucesso: false, mensagem: 'Confira a quantidade de meses e o dia do pagamento.' };
      }
      // Without this, somebody who ended the pledge and joins again would still be shown as not
      // taking part.
      financas.encerradas.delete(`${codigo}-${pessoa.codigo}`);
      for (let mes = 1; mes <= meses; mes++) {
        // Keeps the year and month of the computed day and puts in the chosen one, capped at 28 so
        // that it exists in every month: 31 becomes 28, and 5 becomes '05'.
        const vencimento = diaDaIgreja(mes * MES).slice(0, 8) + String(Math.min(dia, 28)).padStart(2, '0');
        financas.parcelas.push({
          codParcela: 501 + financas.parcelas.length,
          codCampanha: codigo,
          codPessoa: pessoa.codigo,
          pago: false,
          dataVcto: `${vencimento}T00:00:00`,
          valor,
        });
      }
      return { sucesso: true, mensagem: 'Participação registrada com sucesso.' };
    },

    // These two are sent their code twice: in the address and in the body.
    'POST EncerrarParticipacaoCampanha': ({ pessoa, consulta: { CodCampanha }, corpo: { codCampanha } }) => {
      // If the two codes differ, false is passed on and looked up as 0, which is refused as long
      // as no campaign has that code.
      const { codigo } = campanhaDe(CodCampanha === String(codCampanha) && codCampanha);
      financas.encerradas.add(`${codigo}-${pessoa.codigo}`);
      // Only this person's unpaid instalments in this campaign go; paid ones remain as history.
      // The array is replaced, so it must be read through `financas` each time and not held in a
      // variable.
      financas.parcelas = financas.parcelas.filter(
        ({ pago, codPessoa, ...parcela }) => pago || codPessoa !== pessoa.codigo || parcela.codCampanha !== codigo,
      );
      return { sucesso: true, mensagem: '' };
    },

    'POST GerarBoletoItemCampanha': ({ pessoa, consulta: { CodParcela }, corpo: { codParcela } }) => {
      const parcela = financas.parcelas.find((outra) => outra.codParcela === codParcela);
      // An instalment that does not exist, one that belongs to somebody else and codes that differ
      // all get the same refusal.
      if (parcela?.codPessoa !== pessoa.codigo || CodParcela !== String(codParcela)) {
        throw new Recusa(400, { mensagem: 'Parcela não localizada.' });
      }
      // The link is kept on the instalment, so the list of payments shows it from then on.
      parcela.boletoLink = `https://veredaviva.example/boleto/${codParcela}`;
      return { paginaCheckoutGerada: parcela.boletoLink, urlPrincipal: 'https://veredaviva.example/' };
    },
  };
};
