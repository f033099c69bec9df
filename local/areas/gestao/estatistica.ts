/*
 * Derives all the figures of a church from its member count and a few fixed shares. The chart
 * fields are JSON strings of rows, with the headings as the first row, built by `ano` for the
 * months and by `tabela` for groups. Nothing is random or stored, so the same church gives the
 * same charts every time, apart from the date.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import type { Area } from '../../pedido.ts';

const MESES = ['Jan', 'Fev', 'Mar', 'Abr', 'Mai', 'Jun', 'Jul', 'Ago', 'Set', 'Out', 'Nov', 'Dez'];
/**
 * With 0 members, the third church exercises the empty cases further down.
 */
const IGREJAS = [
  { codigo: 1, nome: 'Igreja Vereda Viva - Sede', membros: 312 },
  { codigo: 2, nome: 'Igreja Vereda Viva - Jardim das Flores', membros: 87 },
  { codigo: 3, nome: 'Igreja Vereda Viva - Vila Esperança e Região do Alto da Serra', membros: 0 },
];

/** The figures of each church; the third has just been founded, and some of its charts are missing. */
export const estatistica: Area = () => ({
  'GET ListarIgreja': () => IGREJAS.map(({ codigo, nome }) => ({ codigo, nome })),
  'GET BuscarEstatistica': ({ consulta: { codigoIgreja } }) => {
    // An unknown or missing code falls back to the first church.
    const { membros } = IGREJAS.find(({ codigo }) => codigo === Number(codigoIgreja)) ?? IGREJAS[0];
    // Each month multiplies the base by a factor from 1.0 to 1.4. For a base of 7.8, January gives
    // 8 in the first series (factor 1.0) and 10 in the second (factor 1.3).
    const ano = (nomes: string[], valor: number) =>
      JSON.stringify([
        ['Mês', ...nomes],
        ...MESES.map((mes, indice) => [
          mes,
          ...nomes.map((_, serie) => Math.round(valor * (1 + ((indice * 7 + serie * 3) % 5) / 10))),
        ]),
      ]);
    // Non-members are 40% of the members: 312 gives 125, and 0 stays 0.
    const naoMembros = Math.round(membros * 0.4);
    const tabela = (...linhas: [string, number][]) => JSON.stringify([['Grupo', 'Pessoas'], ...linhas]);
    /** Divides so many people into groups; the last group takes what rounding leaves, so that nobody is missing. */
    const partes = (total: number, ...pares: [string, number][]) => {
      let resto = total;
      return tabela(
        ...pares.map(([nome, parte], indice): [string, number] => {
          // Of 42 people, shares of 0.4, 0.35 and 0.25 give 17, 15 and the remaining 10. Rounding
          // the last share as well would give 11, one person too many. This relies on the pairs
          // being handled in order.
          const pessoas = indice === pares.length - 1 ? resto : Math.round(total * parte);
          resto -= pessoas;
          return [nome, pessoas];
        }),
      );
    };
    const sexo = (total: number) => partes(total, ['Feminino', 0.56], ['Masculino', 0.44]);
    const idades = (total: number) =>
      partes(total, ['0 a 11', 0.18], ['12 a 17', 0.12], ['18 a 29', 0.21], ['30 a 59', 0.34], ['60 ou mais', 0.15]);
    const arrolamento = (total: number) =>
      partes(total, ['Batismo', 0.4], ['Transferência', 0.35], ['Aclamação', 0.25]);
    // The second share is there for the reader; as the last group it takes the remainder.
    const participam = (total: number, parte: number) =>
      partes(total, ['Participam', parte], ['Não participam', 1 - parte]);
    // Rounds just as `partes` does for its first group, so the participants here equal those that
    // `participam` shows: 125 of 312 members at a share of 0.4.
    const ativos = (parte: number) =>
      tabela(['Membros', Math.round(membros * parte)], ['Não membros', Math.round(naoMembros * parte)]);
    // Each share feeds several charts, which agree only as long as they take it from here.
    const [NOS_GRUPOS, NOS_MINISTERIOS, CONTRIBUINTES] = [0.7, 0.4, 0.5];
    // Without members, `qtMinisterios` is 0 and `membros_NaoMembros` is null, while the other
    // charts still come as tables filled with zeros.
    return {
      data: `${diaDaIgreja()}T06:30:00`,
      qtMembros: membros,
      qtNaoMembros: naoMembros,
      qtPequenosGrupos: Math.round(membros / 12),
      qtMinisterios: membros && 14,
      membros: ano(['Entradas', 'Saídas'], membros / 40),
      naoMembros: ano(['Entradas', 'Saídas'], membros / 60),
      recepcao: ano(['Membros', 'Visitantes'], membros / 30),
      membros_NaoMembros: membros ? tabela(['Membros', membros], ['Não membros', naoMembros]) : null,
      arrolamentoMembrosAtivos: arrolamento(membros),
      arrolamentoNaoMembrosAtivos: arrolamento(naoMembros),
      arrolamentoNaoMembrosInativos: arrolamento(Math.round(naoMembros / 3)),
      membroSexo: sexo(membros),
      naoMembroSexo: sexo(naoMembros),
      membroFaixaEtaria: idades(membros),
      naoMembroFaixaEtaria: idades(naoMembros),
      pgMembros_NaoMembros: ativos(NOS_GRUPOS),
      pgMembros_ParticipantesMembros: participam(membros, NOS_GRUPOS),
      pgNaoMembros_ParticipantesNaoMembros: participam(naoMembros, NOS_GRUPOS),
      mnMembros_NaoMembros: ativos(NOS_MINISTERIOS),
      mnMembros_ParticipantesMembros: participam(membros, NOS_MINISTERIOS),
      mnNaoMembros_ParticipantesNaoMembros: participam(naoMembros, NOS_MINISTERIOS),
      contribuicao: ano(['Contribuições', 'Previsto'], membros * 90),
      fluxoCaixa: ano(['Entradas', 'Saídas'], membros * 100),
      contribuinteMembros_MembrosIgreja: participam(membros, CONTRIBUINTES),
      contribuinteNaoMembros_NaoMembrosIgreja: participam(naoMembros, CONTRIBUINTES),
    };
  },
});
