import { diaDaIgreja } from './celebracoes.ts';
import type { Sorteio } from './sorteio.ts';

export interface Pessoa {
  codigo: number;
  nome: string;
  sexo: 'MASCULINO' | 'FEMININO';
  dataNascimento: string;
  email: string;
  celular: string;
  urlFoto: string;
  banco: string;
  codIgreja: number;
  nomeIgreja: string;
  senha?: string;
  lider?: boolean;
  /** True for somebody who was registered after the local service had started. */
  recente?: boolean;
  /** Present when the person was received as a visitor after that. */
  visita?: { dia: string; noCulto: boolean };
}

const HOMENS =
  'Antônio,Benedito,Bruno,Caio,Carlos Eduardo,Daniel,Davi,Diego,Eduardo,Felipe,Francisco,Gabriel,Gustavo,Heitor,Henrique,João Pedro,João Vitor,Jorge,José Carlos,Josué,Leandro,Lucas,Luiz Fernando,Marcelo,Márcio,Mateus,Moisés,Otávio,Paulo Sérgio,Pedro Henrique,Rafael,Renato,Ricardo,Samuel,Sebastião,Thiago,Tomé,Vinícius,Wagner,Wesley';
const MULHERES =
  'Adriana,Alice,Aline,Amanda,Ana Beatriz,Ana Paula,Aparecida,Beatriz,Camila,Carla,Cecília,Cláudia,Débora,Eliane,Ester,Fernanda,Flávia,Gabriela,Helena,Isabela,Jéssica,Joana,Juliana,Larissa,Letícia,Luciana,Luíza,Marcela,Maria Clara,Maria das Graças,Mariana,Marta,Natália,Patrícia,Priscila,Raquel,Rebeca,Rute,Sandra,Simone,Sônia,Tatiana,Vanessa,Vera Lúcia,Vitória';
const SOBRENOMES =
  'Almeida,Alves,Andrade,Araújo,Barbosa,Batista,Borges,Campos,Cardoso,Carvalho,Castro,Cavalcante,Conceição,Correia,Costa,Cunha,Dias,Duarte,Farias,Fernandes,Ferreira,Fonseca,Freitas,Gomes,Gonçalves,Lima,Lopes,Machado,Martins,Mendes,Monteiro,Moraes,Moreira,Nascimento,Nogueira,Oliveira,Pereira,Pinheiro,Prado,Ramos,Rezende,Ribeiro,Rocha,Rodrigues,Santana,Santos,Silva,Siqueira,Souza,Teixeira,Vasconcelos,Vieira';

export const IGREJA = { codigo: 1, nome: 'Igreja Vereda Viva - Sede', banco: 'veredaviva' };

const nascimento = ({ numero }: Sorteio) =>
  `${numero(1938, 2019)}-${String(numero(1, 12)).padStart(2, '0')}-${String(numero(1, 28)).padStart(2, '0')}`;

/** On any day one person in thirty has their birthday; every other one of them is a child. */
const fazAnosHoje = (indice: number) => indice % 30 === 17;
const nascidoHoje = (indice: number) => {
  const hoje = new Date();
  const ano = hoje.getFullYear() - (indice % 60 === 17 ? 3 + (indice % 7) : 19 + (indice % 53));
  return [ano, hoje.getMonth() + 1, hoje.getDate()].map((parte) => String(parte).padStart(2, '0')).join('-');
};

const semAcento = (texto: string) =>
  texto
    .normalize('NFD')
    .replace(/[^a-z ]/gi, '')
    .toLowerCase();

/** The people who sign in to try the application; all with the same password. */
const DEMONSTRACAO: Partial<Pessoa>[] = [
  { nome: 'Marina Duarte Prado', sexo: 'FEMININO', email: 'membro@veredaviva.example', dataNascimento: '1991-08-14' },
  { nome: 'Josué Nogueira Campos', sexo: 'MASCULINO', email: 'lider@veredaviva.example', lider: true },
  { nome: 'Rute Siqueira Alves', sexo: 'FEMININO', email: 'duas@veredaviva.example' },
];

export const SENHA = 'vereda';

/** Whether a person is a member, and what the church's lists call them. */
export function arrolamentoDe({ codigo, recente }: Pessoa): { isMembro: boolean; descArrolamento: string } {
  const isMembro = !recente && codigo % 4 !== 0;
  const deMembro = codigo % 9 === 1 ? 'MEMBRO TRANSFERIDO DE OUTRA IGREJA EM PERÍODO DE ADAPTAÇÃO' : 'MEMBRO ATIVO';
  return { isMembro, descArrolamento: recente ? 'VISITANTE' : isMembro ? deMembro : 'CONGREGADO' };
}

/** A person's age in whole years, today or on another day; answers hold null for the NaN of an unknown birth date. */
export function idadeDe({ dataNascimento }: Pick<Pessoa, 'dataNascimento'>, dia = diaDaIgreja()): number {
  const numero = (data: string) => Number(data.slice(0, 10).replaceAll('-', '') || NaN);
  return Math.floor((numero(dia) - numero(dataNascimento)) / 10_000);
}

export function criarPessoas(sorteio: Sorteio, quantidade: number): Pessoa[] {
  const { numero, um } = sorteio;
  return Array.from({ length: quantidade }, (_, indice): Pessoa => {
    const sexo = numero(0, 99) < 54 ? 'FEMININO' : 'MASCULINO';
    const nome = `${um((sexo === 'FEMININO' ? MULHERES : HOMENS).split(','))} ${um(SOBRENOMES.split(','))} ${um(SOBRENOMES.split(','))}`;
    const demonstracao = DEMONSTRACAO[indice];
    const pessoa: Pessoa = {
      codigo: 101 + indice,
      nome,
      sexo,
      dataNascimento: nascimento(sorteio),
      email: `${semAcento(nome).replace(/ /g, '.')}@correio.example`,
      celular: `(11) 9${numero(1000, 9999)}-${numero(1000, 9999)}`,
      urlFoto: '',
      banco: IGREJA.banco,
      codIgreja: IGREJA.codigo,
      nomeIgreja: IGREJA.nome,
      ...(fazAnosHoje(indice) && { dataNascimento: nascidoHoje(indice) }),
      ...demonstracao,
      ...(demonstracao && { senha: SENHA }),
    };
    // One in five has no photo, as in any church.
    const retrato = pessoa.sexo === 'FEMININO' ? numero(13, 24) : numero(1, 12);
    return { ...pessoa, urlFoto: indice % 5 === 4 ? '' : `pessoas/pessoa-${String(retrato).padStart(2, '0')}.jpg` };
  });
}
