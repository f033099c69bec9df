import { comMudancas } from './mudancas-da-escala';

it('puts a change onto the right one of two people of the same name', () => {
  const agora = ['Ana', 'Bia', 'Ana'].map((nome, codigo) => ({ nome, codigo, presenca: true }));
  const pessoas = agora.map((pessoa) => ({ ...pessoa, lida: true }));
  pessoas[2].presenca = false;
  const [ana, bia] = agora;
  expect(comMudancas(agora, pessoas)).toEqual([ana, bia, { nome: 'Ana', codigo: 2, presenca: false }]);
});
