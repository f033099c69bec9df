import {
  abrirAba,
  campo,
  escolher,
  escolherAcao,
  expect,
  LIDER,
  type MEMBRO,
  responder,
  test,
  type Page,
} from '../base.ts';

const tocar = (page: Page, nome: string | RegExp) =>
  page.getByRole('button', { name: nome }).filter({ visible: true }).first().click();

interface Caso {
  quem?: typeof MEMBRO;
  tela: string;
  /** What leads from there to the place where it happens. */
  antes?: (page: Page) => Promise<unknown>;
  /** What the person does up to the question. */
  passos: (page: Page) => Promise<unknown>;
  pergunta: string;
  /** The buttons, where they aren't "Não" and "Sim". */
  botoes?: [nao: string, sim: string];
  /** What only the second button may send: an endpoint, or the beginning of its address. */
  endpoint: string;
}

/** What can't be taken back is asked about first, and the question names it. */
const CASOS: Record<string, Caso> = {
  'a vehicle is removed': {
    tela: '/Home.PessoaVeiculo',
    passos: (page) => tocar(page, 'Excluir o veículo FGH4D21'),
    pergunta: 'Confirma a exclusão do veículo com a Placa FGH4D21?',
    endpoint: 'ExcluirVeiculo',
  },
  'a room is closed': {
    quem: LIDER,
    tela: '/kidssala',
    antes: async (page) => {
      await tocar(page, 'Berçário');
      await escolherAcao(page, 'Abrir Sala');
    },
    passos: async (page) => {
      await tocar(page, /Berçário.*Aberto/);
      await escolherAcao(page, 'Fechar Sala');
    },
    pergunta: 'Fechar a sala Berçário? Ela não poderá ser aberta de novo.',
    endpoint: 'FecharSala',
  },
  'the children of a family are handed over': {
    quem: LIDER,
    tela: '/kidscheckoutmanual',
    antes: async (page) => {
      await page.getByRole('searchbox').fill('Adriana');
      await tocar(page, 'Adriana');
    },
    passos: (page) => tocar(page, 'Check-out'),
    pergunta: 'Entregar Lorena Cavalcante Vieira, Benjamim Cavalcante Vieira a Adriana Cavalcante Nascimento?',
    endpoint: 'CheckoutSala',
  },
  'a visiting guardian is registered without a child': {
    quem: LIDER,
    tela: '/Home.EventosKidsParticipante',
    antes: async (page) => {
      await tocar(page, 'Voluntário');
      await escolherAcao(page, 'Cadastrar visitante');
      await campo(page, 'Nome Responsável').fill('Tomé Lima');
      await escolher(page, 'Sexo', 'MASCULINO');
      await tocar(page, 'Data nascimento');
      await tocar(page, 'Confirmar');
    },
    passos: (page) => tocar(page, 'SALVAR VISITANTE'),
    pergunta: 'Nenhuma criança foi incluída.',
    botoes: ['Voltar', 'Salvar sem criança'],
    endpoint: 'SalvarCadastroVisitante',
  },
  'a vote is cast': {
    tela: '/assembleialista',
    antes: async (page) => {
      await tocar(page, /contas do ano/);
      await responder(page, 'Sim');
    },
    passos: (page) => page.getByRole('checkbox', { name: 'Chapa 2' }).click(),
    pergunta: 'Tem certeza que deseja enviar a resposta Chapa 2',
    endpoint: 'SalvarRespostaQuestionario',
  },
  'a reservation of a book is given up': {
    tela: '/bibliotecaacervos/reserva/3',
    passos: (page) => tocar(page, 'Cancelar a Reserva'),
    pergunta: 'Deseja realmente cancelar a reserva do livro Cartas a um jovem músico',
    endpoint: 'CancelarReserva',
  },
  'a discipleship is cancelled': {
    quem: LIDER,
    tela: '/Home.Discipulado',
    passos: async (page) => {
      await tocar(page, 'Diego Silva Ribeiro');
      await escolherAcao(page, 'Cancelar Discipulado');
    },
    pergunta: 'Deseja realmente cancelar o discipulado de Diego Silva Ribeiro?',
    endpoint: 'CancelarSolicitacaoDiscipulado?codPessoaDiscipulado=3',
  },
  'a request for discipleship is refused': {
    quem: LIDER,
    tela: '/Home.Discipulado',
    passos: async (page) => {
      await tocar(page, 'Caio Nascimento Almeida');
      await escolherAcao(page, 'Recusar');
    },
    pergunta: 'Tem certeza que deseja recusar a solicitação do discípulo? Caio Nascimento Almeida',
    endpoint: 'RecusarDiscipulado?CodPessoaDiscipulado=4',
  },
  'a counselling is deleted': {
    quem: LIDER,
    tela: '/Home.PessoaAconselhamento/140/Larissa',
    passos: (page) => tocar(page, 'Excluir o aconselhamento'),
    pergunta: 'Confirma a EXCLUSÃO desse aconselhamento? 18/10/2025 Conversamos sobre a mudança de emprego e o…',
    endpoint: 'ExcluirAtendimento',
  },
  'a meeting of a ministry is deleted': {
    quem: LIDER,
    tela: '/Home.Ministerios',
    antes: async (page) => {
      await tocar(page, 'Ações de Música');
      await escolherAcao(page, 'Agendar novo');
      await tocar(page, 'Fechar');
      await page.locator('ion-modal').waitFor({ state: 'detached' });
    },
    passos: (page) => tocar(page, 'Ensaio geral'),
    pergunta:
      'Todas as presenças e informações deste encontro serão perdidas. Confirma a exclusão do agendamento Ensaio',
    endpoint: 'ExcluirMinisterioAgendamento',
  },
  'somebody enrols in a ministry': {
    tela: '/Home.MinisterioInscricao',
    passos: async (page) => {
      await tocar(page, 'Ação Social');
      await escolherAcao(page, 'Inscrever');
    },
    pergunta: 'Confirmação da inscrição em Ação Social?',
    endpoint: 'SalvarInscricaoMinisterioAguardando',
  },
  'a duty is declined': {
    tela: '/ministeriominhaEscala',
    passos: async (page) => {
      await tocar(page, 'Celebração da família');
      await escolherAcao(page, 'Recusar Escala');
    },
    pergunta: 'Deseja realmente recusar a escala Celebração da família na data',
    endpoint: 'RecusarEscala',
  },
  'a visit without a word about it counts as made': {
    quem: LIDER,
    tela: '/Home.Visita',
    antes: async (page) => {
      await tocar(page, /boas-vindas/);
      await escolherAcao(page, 'Registrar Visita');
      await tocar(page, 'Fechar');
      await abrirAba(page, 'Questionário');
    },
    passos: (page) => tocar(page, 'Salvar'),
    pergunta: 'já foi feita?',
    endpoint: 'SalvarVisita',
  },
};

for (const [caso, { quem, tela, antes, passos, pergunta, botoes, endpoint }] of Object.entries(CASOS)) {
  test(`asks before ${caso}`, async ({ page, servico, entrar, abrir }) => {
    await entrar(quem);
    await abrir(tela);
    await antes?.(page);
    const pedidos = () => servico.pedidos.filter(({ endereco }) => endereco.startsWith(endpoint)).length;
    for (const [enviados, botao] of (botoes ?? ['Não', 'Sim']).entries()) {
      await passos(page);
      await expect(page.locator('ion-alert')).toContainText(pergunta);
      expect(pedidos()).toBe(0); // what the first answer has sent may be here only now
      await responder(page, botao);
      await expect.poll(pedidos).toBe(enviados);
    }
  });
}
