import { comNumeros } from './respostas';

it('reads numbers that come as texts, and takes an empty text for none', () => {
  const escrito: Record<string, unknown> = {
    nota: '7.5',
    zero: '0',
    semNota: ' ',
    vazio: null,
    conceito: 'A',
    titulo: '12',
  };
  expect(comNumeros(escrito, 'nota', 'zero', 'semNota', 'vazio', 'conceito', 'ausente')).toEqual({
    nota: 7.5,
    zero: 0,
    semNota: null,
    vazio: null,
    conceito: 'A',
    titulo: '12',
  });
});
