import { linkComToken } from './link-com-token';

it.each([
  ['https://a.example/evento/1', 'abc', 'https://a.example/evento/1?t=abc'],
  ['https://a.example/evento?id=1#mapa', 'a+b/c=', 'https://a.example/evento?id=1&t=a%2Bb%2Fc%3D#mapa'],
  ['https://a.example/evento/1', undefined, 'https://a.example/evento/1?t='],
])('puts the token into %s', (link, token, esperado) => {
  expect(linkComToken(link, token)).toBe(esperado);
});
