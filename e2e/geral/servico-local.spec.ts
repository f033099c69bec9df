import { expect, test } from '@playwright/test';
import { juntar } from '../../local/servico.ts';

test('the local service refuses to start when two areas define one endpoint', () => {
  const area = { 'GET BuscarIgreja': () => 1 };
  expect(() => juntar([area, { 'GET BuscarIgreja': () => 2 }])).toThrow('GET BuscarIgreja');
  expect(juntar([area, { 'POST BuscarIgreja': () => 2 }])).toHaveProperty('POST BuscarIgreja');
});
