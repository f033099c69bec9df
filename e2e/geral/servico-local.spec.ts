import { expect, test } from '@playwright/test';
import { ABERTOS } from '../../local/abertos.ts';
import { areas } from '../../local/areas/indice.ts';
import { criarDados } from '../../local/dados/dados.ts';
import { juntar, ServicoLocal } from '../../local/servico.ts';

test('the local service refuses to start when two areas define one endpoint', () => {
  const area = { 'GET BuscarIgreja': () => 1 };
  expect(() => juntar([area, { 'GET BuscarIgreja': () => 2 }])).toThrow('GET BuscarIgreja');
  expect(juntar([area, { 'POST BuscarIgreja': () => 2 }])).toHaveProperty('POST BuscarIgreja');
});

test('only the endpoints of the list answer whoever is not signed in', async () => {
  const dados = criarDados();
  const endpoints = Object.keys(juntar(areas.map((area) => area(dados)))).map((endpoint) => endpoint.split(' '));
  expect([...ABERTOS].filter((nome) => !endpoints.some(([, endpoint]) => endpoint === nome))).toEqual([]);

  const servico = await new ServicoLocal().iniciar();
  const fechados = endpoints.filter(([, nome]) => !ABERTOS.has(nome));
  const respostas = await Promise.all(
    fechados.map(([method, nome]) => fetch(`${servico.endereco}/api/servico/${nome}`, { method })),
  );
  await servico.parar();
  expect(respostas.filter(({ status }) => status !== 401).map(({ url }) => url)).toEqual([]);
});
