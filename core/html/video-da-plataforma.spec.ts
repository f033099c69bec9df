/*
 * Checks which public page and preview image `videoDaPlataforma` derives from an address, and that
 * addresses of other hosts give undefined.
 */
import { videoDaPlataforma } from './video-da-plataforma';

const SITE = 'https://www.youtube.com';

// The id ends at the first character outside letters, digits, "_" and "-", so "abc&autoplay=1"
// gives "abc". The host must end in the platform's domain, not merely contain it.
it.each([
  [`${SITE}/embed/dQw4-_9?rel=0&start=90`, `${SITE}/watch?v=dQw4-_9&t=90`, 'dQw4-_9'],
  ['https://www.youtube-nocookie.com/embed/abc/', `${SITE}/watch?v=abc`, 'abc'],
  ['http://m.youtube.com/embed/abc&autoplay=1', `${SITE}/watch?v=abc`, 'abc'],
  [`${SITE}/embed/live_stream?channel=UC_1`, `${SITE}/channel/UC_1/live`],
  [`${SITE}/embed/videoseries?list=PL1`, `${SITE}/playlist?list=PL1`],
  [`${SITE}/embed?listType=playlist&list=PL1`, `${SITE}/playlist?list=PL1`],
  [`${SITE}/watch?v=abc&list=PL1`, `${SITE}/watch?v=abc&list=PL1`],
  ['https://youtu.be/abc?t=10', 'https://youtu.be/abc?t=10'],
  ['https://videos.example/embed/abc'],
  ['https://youtube.com.golpe.example/embed/abc'],
  ['<iframe src="https://www.youtube.com/embed/abc"></iframe>'],
  [undefined],
])('finds the page of %s', (endereco, pagina?: string, id?: string) => {
  // `toEqual` ignores undefined properties, so a case without an id also passes when the result
  // has no `imagem`.
  const imagem = id && `https://i.ytimg.com/vi/${id}/hqdefault.jpg`;
  expect(videoDaPlataforma(endereco)).toEqual(pagina && { pagina, imagem });
});
