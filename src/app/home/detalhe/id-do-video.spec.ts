import { getConfig } from '@core/config/configuracao';
import { getIdByYoutubeVideo } from './id-do-video';

const SITE = 'https://videos.example';

it.each([
  [`${SITE}/embed/abc`, 'abc'],
  [`${SITE}/v/abc`, 'abc'],
  [`${SITE}/u/1/abc`, 'abc'],
  [`${SITE}/watch?v=abc&feature=share`, 'abc'],
  [`${SITE}/watch?feature=share&v=abc#t=10`, 'abc'],
  ['https://curto.example/abc?t=10', 'abc'],
  [`${SITE}/embed/abc?v=xyz`, 'xyz'],
  [`${SITE}/embed/`, ''],
  ['https://curtoXexample/abc', undefined],
  [SITE, undefined],
])('finds the video of %s', (endereco, id) => {
  getConfig().videoHostCurto = 'curto.example';
  expect(getIdByYoutubeVideo(endereco)).toBe(id);
});
