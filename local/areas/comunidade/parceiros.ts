/*
 * Serves a fixed list of partner businesses. Each entry is completed by `parceiro` when the module
 * loads, and the handler returns that same array at every request without looking at the query.
 */
import type { Area } from '../../pedido.ts';

/**
 * Fills in the fields an entry leaves out, so that all records have the same shape. `dados` is
 * spread last and therefore wins: an entry with `cidade` 'Mairiporã' replaces 'São Paulo' but
 * keeps `uf` 'SP'. Because `dados` accepts any key, the compiler doesn't notice a misspelt one: it
 * would become an extra field, and the default would stay.
 */
const parceiro = (nome: string, dados: Record<string, string>) => ({
  nome,
  urlFoto: '',
  celular: '',
  celularComMascara: '',
  telefone: '',
  telefoneComMascara: '',
  endereco: '',
  numero: '',
  bairro: '',
  cidade: 'São Paulo',
  uf: 'SP',
  http: '',
  observacao: '',
  ...dados,
});

/**
 * Each phone is written twice, with and without its mask, and nothing derives one from the other,
 * so both have to change together. `numero` is text because it may be 'S/N', `observacao` holds
 * HTML, and `http` may come with or without a scheme.
 */
const PARCEIROS = [
  parceiro('Café da Praça', {
    urlFoto: 'noticias/cafe-comunitario.jpg',
    celular: '11987654321',
    celularComMascara: '(11) 98765-4321',
    telefone: '1132515644',
    telefoneComMascara: '(11) 3251-5644',
    endereco: 'Rua das Palmeiras',
    numero: '120',
    bairro: 'Santa Cecília',
    http: 'https://cafedapraca.example',
    observacao:
      '<p>Membros da igreja têm <b>10% de desconto</b> no café da manhã, de segunda a sexta.</p><p>Veja o <a href="https://cafedapraca.example/cardapio">cardápio</a>.</p>',
  }),
  parceiro('Casa Banana Hortifruti', {
    urlFoto: 'noticias/cestas-basicas.jpg',
    celular: '11976543210',
    celularComMascara: '(11) 97654-3210',
    endereco: 'Avenida Paulista',
    numero: '1578',
    bairro: 'Bela Vista',
    observacao: '<p>Cestas de frutas e verduras da estação, entregues em casa às terças e sextas.</p>',
  }),
  parceiro('ANA Modas', {
    telefone: '1140028922',
    telefoneComMascara: '(11) 4002-8922',
    endereco: 'Rua José Paulino',
    numero: '455',
    bairro: 'Bom Retiro',
    http: 'www.anamodas.example',
    observacao: '<p>Moda feminina e infantil.</p>',
  }),
  parceiro('Construtora e Incorporadora Nova Esperança do Vale do Paraíba Ltda. (materiais + mão de obra)', {
    urlFoto: 'noticias/obra-do-templo.jpg',
    celular: '12988887777',
    celularComMascara: '(12) 98888-7777',
    telefone: '1239998888',
    telefoneComMascara: '(12) 3999-8888',
    endereco: 'Rodovia Presidente Dutra, quilômetro 143, marginal norte',
    numero: 'S/N',
    bairro: 'Parque Residencial dos Ipês Amarelos',
    cidade: 'São José dos Campos',
    http: 'https://www.construtoranovaesperanca.example/parceiros/igrejas-e-associacoes',
    observacao:
      '<h3>O que fazemos</h3><ul><li>Reformas e ampliações</li><li>Telhados</li><li>Projetos de acessibilidade</li></ul>',
  }),
  parceiro('Escola de Música Harpa e Voz', {
    urlFoto: 'noticias/curso-de-violao.jpg',
    celular: '11965432109',
    celularComMascara: '(11) 96543-2109',
    http: 'https://harpaevoz.example',
    observacao: '<p>Primeira aula gratuita para quem participa do louvor.</p>',
  }),
  parceiro('Laboratório Vida Plena', {
    urlFoto: 'noticias/doacao-de-sangue.jpg',
    telefone: '1133334444',
    telefoneComMascara: '(11) 3333-4444',
    endereco: 'Rua Vergueiro',
    numero: '2009',
    bairro: 'Vila Mariana',
    observacao: '<p>Exames com preço de convênio. Leve a carteirinha da igreja.</p>',
  }),
  parceiro('Sítio Água Viva', {
    urlFoto: 'destaques/retiro.jpg',
    celular: '11954321098',
    celularComMascara: '(11) 95432-1098',
    endereco: 'Estrada do Rio Acima',
    numero: '900',
    cidade: 'Mairiporã',
  }),
];

/**
 * The order of the answer is the order written above.
 */
export const parceiros: Area = () => ({ 'GET ObterFornecedoreParceiros': () => PARCEIROS });
