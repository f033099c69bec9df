import { comMudancas } from './mudancas-da-escala';

it('puts a change onto the right one of two people of the same name, and leaves out who is not on view', () => {
  const agora = ['Ana', 'Bia', 'Ana', 'Caio'].map((nome, codigo) => ({ nome, codigo, presenca: true }));
  const pessoas = agora.map((pessoa) => ({ ...pessoa, lida: true }));
  const [, bia, outraAna] = pessoas;
  [bia, outraAna].forEach((pessoa) => (pessoa.presenca = false));
  const mostradas = pessoas.filter((pessoa) => pessoa !== bia);
  const [ana, , , caio] = agora;
  expect(comMudancas(agora, pessoas, mostradas)).toEqual([ana, { nome: 'Ana', codigo: 2, presenca: false }, caio]);
});
