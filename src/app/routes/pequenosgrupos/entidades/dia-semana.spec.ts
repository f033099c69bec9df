import { KeysPipe } from '@core/enums/orv-enum';
import { DiaSemana } from './dia-semana';

it('begins the week on Monday', () => {
  expect(new KeysPipe().transform(DiaSemana).map(({ id }) => id)).toEqual([1, 2, 3, 4, 5, 6, 0]);
});
