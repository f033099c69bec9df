export const [GERAL, PEQUENOS_GRUPOS, MINISTERIOS, FINANCEIRO] = [0, 1, 2, 3];

interface GraficoDaIgreja {
  aba: number;
  /** "{}" is replaced by the church's own name for small groups or ministries. */
  titulo: string;
  /** The name under which the service sends the chart. */
  chave: string;
  /** How many lines the chart has at most. Without a number, it is drawn as a ring. */
  linhas?: 1 | 2;
}

/** The charts in the order in which they are shown. */
export const GRAFICOS: GraficoDaIgreja[] = [
  { aba: GERAL, titulo: 'Crescimento Membros (Últimos 12 Meses)', chave: 'membros', linhas: 2 },
  { aba: GERAL, titulo: 'Crescimento Não Membros (Últimos 12 Meses)', chave: 'naoMembros', linhas: 2 },
  {
    aba: GERAL,
    titulo: 'Recepção de Novos Membros x Novos Visitantes (Últimos 12 Meses)',
    chave: 'recepcao',
    linhas: 2,
  },
  { aba: GERAL, titulo: 'Membros x Não Membros (Ativos)', chave: 'membros_NaoMembros' },
  { aba: GERAL, titulo: 'Arrolamento Membros Ativos', chave: 'arrolamentoMembrosAtivos' },
  { aba: GERAL, titulo: 'Arrolamento Não Membros Ativos', chave: 'arrolamentoNaoMembrosAtivos' },
  { aba: GERAL, titulo: 'Arrolamento Não Membros Inativos', chave: 'arrolamentoNaoMembrosInativos' },
  { aba: GERAL, titulo: 'Membros por Sexo (Ativos)', chave: 'membroSexo' },
  { aba: GERAL, titulo: 'Não Membros por Sexo (Ativos)', chave: 'naoMembroSexo' },
  { aba: GERAL, titulo: 'Membros por Faixa Etaria (Ativos)', chave: 'membroFaixaEtaria' },
  { aba: GERAL, titulo: 'Não Membros por Faixa Etaria (Ativos)', chave: 'naoMembroFaixaEtaria' },

  { aba: PEQUENOS_GRUPOS, titulo: 'Participantes de {}', chave: 'pgMembros_NaoMembros' },
  {
    aba: PEQUENOS_GRUPOS,
    titulo: 'Participantes de {} Membros x Membros da Igreja',
    chave: 'pgMembros_ParticipantesMembros',
  },
  {
    aba: PEQUENOS_GRUPOS,
    titulo: 'Participantes de {} Não Membros x Não Membros da Igreja',
    chave: 'pgNaoMembros_ParticipantesNaoMembros',
  },

  { aba: MINISTERIOS, titulo: 'Participantes de {}', chave: 'mnMembros_NaoMembros' },
  {
    aba: MINISTERIOS,
    titulo: 'Participantes de {} Membros x Membros da Igreja',
    chave: 'mnMembros_ParticipantesMembros',
  },
  {
    aba: MINISTERIOS,
    titulo: 'Participantes de {} Não Membros x Não Membros da Igreja',
    chave: 'mnNaoMembros_ParticipantesNaoMembros',
  },

  { aba: FINANCEIRO, titulo: 'Contribuições (Últimos 12 Meses)', chave: 'contribuicao', linhas: 1 },
  { aba: FINANCEIRO, titulo: 'Fluxo de Caixa (Últimos 12 Meses)', chave: 'fluxoCaixa', linhas: 2 },
  {
    aba: FINANCEIRO,
    titulo: 'Contribuintes Membros x Membros da Igreja',
    chave: 'contribuinteMembros_MembrosIgreja',
  },
  {
    aba: FINANCEIRO,
    titulo: 'Contribuintes NÃO Membros x NÃO Membros da Igreja',
    chave: 'contribuinteNaoMembros_NaoMembrosIgreja',
  },
];
