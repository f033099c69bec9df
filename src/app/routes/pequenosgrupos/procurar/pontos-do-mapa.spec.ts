import { PontoDoMapaPG } from '../encontros';
import { marcadoresDosPontos, pontoCentral } from './pontos-do-mapa';

const ponto = (diaEncontro: number | null, posicao: string | null) =>
  ({ diaEncontro, posicao, descricao: `tipo ${diaEncontro}` }) as PontoDoMapaPG;

it.each([
  ['the own address', [ponto(11, '[1,1]'), ponto(10, '[2,2]'), ponto(3, '[3,3]')], 1],
  ['else the church', [ponto(10, '[2,2]'), ponto(3, '[3,3]')], 2],
  ['else the last group', [ponto(3, '[3,3]'), ponto(0, '[4,4]')], 4],
  ['never a position that cannot be read', [ponto(3, '[3,3]'), ponto(11, 'aqui'), ponto(10, null)], 3],
])('has the map around %s', (_nome, pontos, lat) => {
  expect(pontoCentral(pontos)?.lat).toBe(lat);
});

it('takes points for neighbours at one place only when their positions are written alike', () => {
  const juntos = [ponto(3, '[-23.5, -46.6]'), ponto(4, '[-23.5, -46.6]')];
  const outros = [ponto(5, '[-23.50, -46.6]'), ponto(7, '[1,2]'), ponto(null, '[1,3]'), ponto(2, '[1]')];
  const marcadores = marcadoresDosPontos([...juntos, ...outros]);
  expect(marcadores.map(({ icone }) => icone)).toEqual(['pg-multiplos', 'pg-multiplos', '5', 'pg', 'pg']);
  expect(marcadores[0]).toMatchObject({ titulo: 'MÚLTIPLOS ENCONTRADOS', posicao: { lat: -23.5, lng: -46.6 } });
  expect(marcadores[1].de).toEqual(juntos);
});
