/*
 * Checks which player address is read out of a text's HTML, and what cleaning leaves of frames,
 * hidden parts, media and line breaks. The address cases go through `enderecoDoQuadro`, which only
 * parses; the rest run `limparHtml` with its hook. Where styles matter, the result is put into a
 * detached element and read back through the DOM.
 */
import { limparHtml } from './limpar-html';
import { enderecoDoQuadro, PERMISSOES_DO_PLAYER } from './quadros';

// "/r/home" has no host, so it lands on the placeholder host and gives undefined; "//a.example/1"
// brings its own and takes https from the base.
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

it('keeps the height of a player, its place in the text, and what every player may ask for and know', () => {
  const estilo = 'position: fixed; height: 420px; width: 100%;';
  const texto = document.createElement('div');
  // Without `quadros` the frame would be dropped, and the checks on it would find undefined.
  texto.innerHTML = limparHtml(
    `<p style="height: 9000px">Veja</p><iframe src="https://a.example/1" height="315" allow="camera; microphone" referrerpolicy="no-referrer" style="${estilo}"></iframe>`,
    { quadros: true },
  );
  const quadro = texto.querySelector('iframe');
  expect(quadro?.getAttribute('allow')).toBe(PERMISSOES_DO_PLAYER);
  expect(quadro?.getAttribute('referrerpolicy')).toBe('strict-origin-when-cross-origin');
  expect(quadro?.getAttribute('height')).toBe('315');
  // `position` goes, `width` is a permitted text style, and `height` stays because this is a
  // frame; the paragraph loses its own.
  expect(quadro?.getAttribute('style')).toBe('height: 420px; width: 100%;');
  expect(texto.querySelector('p')?.style.height).toBe('');
});

it('hides what a newsletter hides, and lets no other display through', () => {
  const texto = document.createElement('div');
  // `style.display` reads "none" without its priority, so `!important` doesn't stop the match.
  texto.innerHTML = limparHtml('<p style="display: none !important">Prévia</p><p style="display: flex">Texto</p>');
  expect([...texto.children].map((linha) => (linha as HTMLElement).style.display)).toEqual(['none', '']);
});

it.each([
  ['<audio src="/a.mp3" autoplay></audio>', '<audio src="/a.mp3" controls=""></audio>'],
  [
    '<video><source src="https://a.example/1.mp4" type="video/mp4"><source src="javascript:alert(1)"></video>',
    '<video controls=""><source src="https://a.example/1.mp4" type="video/mp4"><source></video>',
  ],
])('plays a sound or a film of a text only when somebody asks for it: %s', (texto, html) => {
  expect(limparHtml(texto)).toBe(html);
});

// "<3" doesn't count as a tag, because no letter follows the "<"; "\r\n" gives one break, not two.
it.each([
  ['um\r\ndois\n<3', 'um<br>dois<br>&lt;3'],
  ['<p>um\ndois</p>', '<p>um\ndois</p>'],
])('ends the lines of a plain text, and leaves HTML as it was laid out: %j', (texto, html) => {
  expect(limparHtml(texto)).toBe(html);
});
