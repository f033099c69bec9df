import { enderecoDoQuadro } from './quadros';

it.each([
  [
    '<p>Assista</p><iframe src="https://a.example/1"></iframe><iframe src="https://b.example/2"></iframe>',
    'https://a.example/1',
  ],
  ['<iframe src="//a.example/1?x=1&amp;y=2"></iframe>', 'https://a.example/1?x=1&y=2'],
  ['<iframe src=" java\nscript:alert(1)"></iframe>', undefined],
  ['<iframe src="data:text/html,oi"></iframe>', undefined],
  ['<iframe src="/r/home"></iframe>', undefined],
  [`<iframe src="${location.origin}/r/home"></iframe>`, undefined],
  ['<iframe srcdoc="<script>1</script>"></iframe>', undefined],
  ['sem quadro', undefined],
  [undefined, undefined],
])('gives the player in %s', (html, endereco) => {
  expect(enderecoDoQuadro(html)).toBe(endereco);
});
