import type { Area } from '../../pedido.ts';

const MESES = ['Jan', 'Fev', 'Mar', 'Abr', 'Mai', 'Jun', 'Jul', 'Ago', 'Set', 'Out', 'Nov', 'Dez'];
const IGREJAS = [
  { codigo: 1, nome: 'Igreja Vereda Viva - Sede', membros: 312 },
  { codigo: 2, nome: 'Igreja Vereda Viva - Jardim das Flores', membros: 87 },
  { codigo: 3, nome: 'Igreja Vereda Viva - Vila Esperança e Região do Alto da Serra', membros: 0 },
];

/** The figures of each church; the third has just been founded, and some of its charts are missing. */
export const estatistica: Area = () => ({
  'GET ListarIgreja': () => IGREJAS.map(({ codigo, nome }) => ({ codigo, nome })),
  'GET BuscarEstatistica': ({ consulta: { codigoIgreja } }) => {
    const { membros } = IGREJAS.find(({ codigo }) => codigo === Number(codigoIgreja)) ?? IGREJAS[0];
    const ano = (nomes: string[], valor: number) =>
      JSON.stringify([
        ['Mês', ...nomes],
        ...MESES.map((mes, indice) => [
          mes,
          ...nomes.map((_, serie) => Math.round(valor * (1 + ((indice * 7 + serie * 3) % 5) / 10))),
        ]),
      ]);
    const partes = (...pares: [string, number][]) =>
      JSON.stringify([['Grupo', 'Pessoas'], ...pares.map(([nome, parte]) => [nome, Math.round(membros * parte)])]);
    const duas = partes(['Membros', 0.7], ['Não membros', 0.3]);
    const sexo = partes(['Feminino', 0.56], ['Masculino', 0.44]);
    const idades = partes(
      ['0 a 11', 0.18],
      ['12 a 17', 0.12],
      ['18 a 29', 0.21],
      ['30 a 59', 0.34],
      ['60 ou mais', 0.15],
    );
    const arrolamento = partes(['Batismo', 0.4], ['Transferência', 0.35], ['Aclamação', 0.25]);
    return {
      data: '2026-12-20T06:30:00',
      qtMembros: membros,
      qtNaoMembros: Math.round(membros * 0.4),
      qtPequenosGrupos: Math.round(membros / 12),
      qtMinisterios: membros && 14,
      membros: ano(['Entradas', 'Saídas'], membros / 40),
      naoMembros: ano(['Entradas', 'Saídas'], membros / 60),
      recepcao: ano(['Membros', 'Visitantes'], membros / 30),
      membros_NaoMembros: membros ? duas : null,
      arrolamentoMembrosAtivos: arrolamento,
      arrolamentoNaoMembrosAtivos: arrolamento,
      arrolamentoNaoMembrosInativos: arrolamento,
      membroSexo: sexo,
      naoMembroSexo: sexo,
      membroFaixaEtaria: idades,
      naoMembroFaixaEtaria: idades,
      pgMembros_NaoMembros: duas,
      pgMembros_ParticipantesMembros: duas,
      pgNaoMembros_ParticipantesNaoMembros: duas,
      mnMembros_NaoMembros: duas,
      mnMembros_ParticipantesMembros: duas,
      mnNaoMembros_ParticipantesNaoMembros: duas,
      contribuicao: ano(['Contribuições', 'Previsto'], membros * 90),
      fluxoCaixa: ano(['Entradas', 'Saídas'], membros * 100),
      contribuinteMembros_MembrosIgreja: duas,
      contribuinteNaoMembros_NaoMembrosIgreja: duas,
    };
  },
});
