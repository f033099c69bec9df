/*
 * Registers people and searches for them, all in the shared list `dados.pessoas`. Every new person
 * goes through `registrar`, which hands out the code; `registrarVisitante` puts the required
 * fields and the visit around it, and `registrarCrianca` adds the kids' records on top of that. A
 * family is saved adult first, because each child is linked to the adult's code.
 */
import type { Dados } from '../../dados/dados.ts';
import { noKids } from '../../dados/kids.ts';
import { IGREJA, idadeDe, type Pessoa } from '../../dados/pessoas.ts';
import { Recusa, type Area } from '../../pedido.ts';

/**
 * The default entry takes its code and name from `IGREJA`, which is also what `registrar` falls
 * back on, so the two agree.
 */
const IGREJAS = [
  { codigo: 2, nome: 'Igreja Vereda Viva - Jardim das Flores', padrao: false },
  { codigo: IGREJA.codigo, nome: IGREJA.nome, padrao: true },
  { codigo: 3, nome: 'Congregação Vereda Viva do Parque Residencial Nossa Senhora Aparecida', padrao: false },
];

const COMO_SOUBE = ['Convite de um amigo', 'Família', 'Redes sociais', 'Moro perto', 'Evento da igreja', 'Outro'];

/**
 * Codes are positions counted from 1, so 'Convite de um amigo' is 1 and 'Outro' is 6; reordering a
 * list changes its codes.
 */
const opcoes = (textos: string[]) => textos.map((descricao, indice) => ({ codigo: indice + 1, descricao }));

/**
 * An empty text matches everybody, since every name includes ''. The password is blanked on a
 * copy, so the stored record keeps it.
 */
const procurar = ({ pessoas }: Dados, texto = '') =>
  pessoas
    .filter(({ nome }) => nome.toLowerCase().includes(texto.trim().toLowerCase()))
    .map((pessoa) => ({ ...pessoa, senha: undefined, idade: idadeDe(pessoa) }));

function registrar({ cadastros, pessoas }: Dados, registro: Partial<Pessoa>): number {
  // The code may arrive as text, hence `Number`. An absent or unknown church falls back to
  // `IGREJA`.
  const igreja = IGREJAS.find(({ codigo }) => codigo === Number(registro.codIgreja)) ?? IGREJA;
  // One above the highest code in use: 3 and 7 give 8. The list must already hold somebody,
  // because `Math.max` of nothing is -Infinity.
  const codigo = Math.max(...pessoas.map((pessoa) => pessoa.codigo)) + 1;
  pessoas.push({
    codigo,
    nome: registro.nome ?? '',
    sexo: registro.sexo ?? 'FEMININO',
    dataNascimento: registro.dataNascimento ?? '',
    email: registro.email ?? '',
    celular: registro.celular ?? '',
    urlFoto: '',
    recente: true,
    banco: IGREJA.banco,
    codIgreja: igreja.codigo,
    nomeIgreja: igreja.nome,
  });
  cadastros.guardar(codigo, { ...registro, ...cadastros.de(codigo) });
  return codigo;
}

export function registrarVisitante(dados: Dados, registro: Partial<Pessoa>, noCulto: boolean): number {
  if (!registro.nome || !registro.sexo || !registro.dataNascimento) {
    throw new Recusa(400, 'Informe o nome, o sexo e a data de nascimento do visitante.');
  }
  // A person who is already known is not registered again and keeps the stored data; only the
  // visit below is written.
  const conhecido = dados.pessoas.find(({ codigo }) => codigo === registro.codigo);
  const codigo = conhecido?.codigo ?? registrar(dados, registro);
  const visita = { dia: new Date().toISOString().slice(0, 10), noCulto };
  // The visit goes on the shared record and replaces an earlier one.
  Object.assign(dados.pessoas.find((pessoa) => pessoa.codigo === codigo) ?? {}, { visita });
  return codigo;
}

/** A visitor's child is known in the kids' area at once, so that it can be checked in. */
function registrarCrianca(dados: Dados, responsavel: number, registro: Partial<Pessoa> & { restricoes?: string }) {
  // A child passes the same checks as an adult, so a missing name, sex or birth date is refused
  // before any kids' record is made.
  const codigo = registrarVisitante(dados, registro, true);
  const pessoaDe = (codPessoa: number) => dados.pessoas.find((pessoa) => pessoa.codigo === codPessoa);
  const crianca = pessoaDe(codigo);
  if (crianca) {
    // The relationship follows from the sex of the responsible adult: 'FEMININO' gives 'MÃE',
    // anything else 'PAI'.
    const parentesco = pessoaDe(responsavel)?.sexo === 'FEMININO' ? 'MÃE' : 'PAI';
    dados.kids.criancas.push(noKids(crianca, true));
    dados.kids.vinculos.push({ codPessoa: responsavel, codCrianca: codigo, parentesco });
    // The existing medical record is spread first, so only `remedio` is replaced, by the
    // restrictions that were sent.
    dados.fichasMedicas.guardar(codigo, { ...dados.fichasMedicas.de(codigo), remedio: registro.restricoes });
  }
  return codigo;
}

/** Registration: by a person who comes to the application, and of visitors by those who receive them. */
export const cadastro: Area = (dados) => ({
  'GET PermiteAutoCadastro': () => ({ podeAutoCadastro: true, igrejas: IGREJAS }),

  'POST CadastrarPessoaApp': ({ corpo }) => {
    if (dados.pessoas.some(({ email }) => email === corpo.email)) {
      return { sucesso: false, mensagem: 'Este e-mail já está cadastrado. Entre com ele ou recupere a sua senha.' };
    }
    registrar(dados, corpo);
    return { sucesso: true, mensagem: 'Cadastro enviado! A secretaria da igreja entrará em contato.' };
  },

  'GET ObterListaComoSoubeDaIgreja': () => opcoes(COMO_SOUBE),

  'GET BuscarVisitantePG': ({ consulta }) => procurar(dados, consulta['NomeVisitante']),
  'GET BuscarVisitanteCulto': ({ consulta }) => procurar(dados, consulta['nomeVisitante']),
  'GET ObterResponsavel': ({ consulta }) => procurar(dados, consulta['filtro']),

  'POST SalvarVisitanteCulto': ({ corpo }) => registrarVisitante(dados, corpo, true),
  'POST SalvarCadastroVisitante': ({ corpo }) => {
    const responsavel = registrarVisitante(dados, corpo, true);
    // Each child is registered with the adult's code, so the reply lists the adult first and then
    // the children in the order sent.
    const criancas = corpo.parentes.map((registro: object) => registrarCrianca(dados, responsavel, registro));
    return { sucesso: true, mensagem: 'Cadastro realizado com sucesso.', dados: [responsavel, ...criancas] };
  },
});
