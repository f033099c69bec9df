import { abrirAba, campo, LIDER, test as base, type Page } from './base.ts';
import { assembleia } from './assembleia/telas.ts';
import { biblioteca } from './biblioteca/telas.ts';
import { comunicacoes } from './comunicacoes/telas.ts';
import { comunidade } from './comunidade/telas.ts';
import { ensino } from './ensino/telas.ts';
import { eventos } from './eventos/telas.ts';
import { financeiro } from './financeiro/telas.ts';
import { gestao } from './gestao/telas.ts';
import { igrejas } from './igrejas/telas.ts';
import { kids } from './kids/telas.ts';
import { ministerios } from './ministerios/telas.ts';
import { pastoral } from './pastoral/telas.ts';
import { pequenosgrupos } from './pequenosgrupos/telas.ts';

/**
 * One screen, or a screen with something open on it: `{ nome: 'Veículos, incluir', endereco: '/Home.PessoaVeiculo',
 * passos: ['Incluir Veículo'] }`. The tests that walk through all screens go through this table.
 */
export interface Tela {
  nome: string;
  endereco: string;
  /** Who is signed in; the member, unless given. */
  quem?: 'visitante' | 'lider';
  /** The record that another screen hands over. */
  entrega?: object;
  /** The kind of that record, as `amostras/entrega` names it; a person, unless given. */
  tipo?: string;
  /** What is done on the screen before it is tested: names of buttons to press, or functions. */
  passos?: (string | ((page: Page) => Promise<unknown>))[];
}

const aba = (nome: string) => (page: Page) => abrirAba(page, nome);
const tocar = (rotulo: string) => (page: Page) => campo(page, rotulo).click();
const procurar = (texto: string) => (page: Page) => page.getByRole('searchbox').last().fill(texto);

const entrada: Tela[] = [
  { nome: 'Entrar', endereco: '/login', quem: 'visitante' },
  { nome: 'Ajuda', endereco: '/ajuda', quem: 'visitante' },
  { nome: 'Novo cadastro', endereco: '/novoCadastro', quem: 'visitante' },
];

const casca: Tela[] = [
  { nome: 'Menu principal', endereco: '/home', quem: 'lider', passos: ['Abrir o menu'] },
  { nome: 'Menu do usuário', endereco: '/home', passos: ['Meu perfil'] },
  { nome: 'Menu do usuário, ações', endereco: '/usuario', passos: ['Meu Perfil'] },
  { nome: 'Menu do usuário, sair', endereco: '/usuario', passos: ['sair'] },
];

const home: Tela[] = [
  { nome: 'Destaques', endereco: '/home' },
  { nome: 'Destaques para visitantes', endereco: '/home', quem: 'visitante' },
  { nome: 'Vídeos', endereco: '/homevideos' },
  { nome: 'Áudios', endereco: '/homeaudio' },
  { nome: 'Notícias', endereco: '/homenoticias', quem: 'visitante' },
  { nome: 'Ao vivo', endereco: '/homeaovivo' },
  { nome: 'Vídeo', endereco: '/homedetalhe/1?detalhe=video' },
  { nome: 'Áudio', endereco: '/homedetalhe/1?detalhe=audio' },
  { nome: 'Notícia', endereco: '/homedetalhe/1?detalhe=boletim' },
  { nome: 'Documento', endereco: '/homedetalhe/1?detalhe=boletim', passos: ['Abrir boletim'] },
];

const membresia: Tela[] = [
  { nome: 'Carteirinha', endereco: '/membresiacarteirinha' },
  { nome: 'Foto', endereco: '/membresiaHome.PessoaDados/perfil/alterarFoto' },
  { nome: 'Privacidade', endereco: '/Home.Configuracao' },
  { nome: 'Privacidade, ajuda', endereco: '/Home.Configuracao', passos: ['notificações'] },
  { nome: 'Privacidade, profissionais', endereco: '/Home.Configuracao', passos: ['Profissionais'] },
  { nome: 'Alterar senha', endereco: '/Home.Password' },
  { nome: 'Dados pessoais', endereco: '/Home.PessoaDados' },
  { nome: 'Dados pessoais, data', endereco: '/Home.PessoaDados', passos: ['Data nascimento'] },
  { nome: 'Dados de outra pessoa', endereco: '/Home.PessoaDados', entrega: { codigo: 140, nome: 'Lari' } },
  { nome: 'Profissional', endereco: '/Home.PessoaProfissional' },
  { nome: 'Profissional, contato', endereco: '/Home.PessoaProfissional', passos: [aba('Contato')] },
  { nome: 'Profissional, habilidades', endereco: '/Home.PessoaProfissional', passos: [aba('Habilidades')] },
  {
    nome: 'Profissional, profissão',
    endereco: '/Home.PessoaProfissional',
    passos: [tocar('Profissão'), procurar('a')],
  },
  { nome: 'Família', endereco: '/Home.PessoaFamilia' },
  { nome: 'Família, cônjuge', endereco: '/Home.PessoaFamilia', passos: [tocar('Relacionamento com'), procurar('a')] },
  { nome: 'Família, parentes', endereco: '/Home.PessoaFamilia', passos: [aba('Parentes')] },
  { nome: 'Família, excluir', endereco: '/Home.PessoaFamilia', passos: [aba('Parentes'), 'Excluir'] },
  {
    nome: 'Família, incluir',
    endereco: '/Home.PessoaFamilia',
    passos: [aba('Parentes'), 'Incluir Familiar', procurar('a'), '(Cod.'],
  },
  { nome: 'Veículos', endereco: '/Home.PessoaVeiculo' },
  { nome: 'Veículos, incluir', endereco: '/Home.PessoaVeiculo', passos: ['Incluir Veículo'] },
  { nome: 'Veículos, excluir', endereco: '/Home.PessoaVeiculo', passos: ['Excluir'] },
  { nome: 'Ficha médica', endereco: '/Home.PessoaFichaMedica' },
];

export const telas: Tela[] = [
  ...entrada,
  ...casca,
  ...home,
  ...membresia,
  ...assembleia,
  ...biblioteca,
  ...comunicacoes,
  ...comunidade,
  ...ensino,
  ...eventos,
  ...financeiro,
  ...gestao,
  ...igrejas,
  ...kids,
  ...ministerios,
  ...pastoral,
  ...pequenosgrupos,
];

/** The exceptions that the application writes to the console from now on, such as a field that no form declares. */
export function anotarExcecoes(page: Page): string[] {
  const excecoes: string[] = [];
  page.on('console', (linha) => /^ERROR (?!.*ResizeObserver)/.test(linha.text()) && excecoes.push(linha.text()));
  return excecoes;
}

/** A screen is complete after this time without a new request; it is longer than Ionic's animations. */
const SOSSEGO = 500;

export const test = base.extend<{ mostrar: (tela: Tela, aba?: Page) => Promise<void> }>({
  /** Opens a screen of the table, and waits until everything that it asked for is there. */
  mostrar: async ({ page, servico, entrar, abrir, entregar }, use) =>
    use(async ({ endereco, quem, entrega, tipo, passos = [] }, aba = page) => {
      if (quem !== 'visitante') {
        await entrar(quem && LIDER);
      }
      await (entrega ? entregar(endereco, entrega, tipo, aba) : abrir(endereco, aba));
      for (const passo of passos) {
        await (typeof passo === 'string' ? aba.getByRole('button', { name: passo }).first().click() : passo(aba));
      }
      let antes;
      do {
        antes = servico.pedidos.length;
        await aba.waitForTimeout(SOSSEGO);
      } while (servico.pedidos.length > antes);
    }),
});
