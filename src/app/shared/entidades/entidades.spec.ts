import { KeysPipe, OrvEnum } from '@core/enums/orv-enum';
import { OrigemCadastroVisitante } from './origem-cadastro-visitante';
import { Sexo, SexoAmbosNumerico } from './sexo';
import { TipoEnvioNotificacao } from './tipo-envio-notificacao';

it('gives the texts and the pick lists of the enumerations', () => {
  expect(OrvEnum.getDescription(OrigemCadastroVisitante, 3)).toBe('Auto-cadastro');
  expect(OrvEnum.getDescription(SexoAmbosNumerico, 0)).toBe('AMBOS');
  const itens = (enumeracao: typeof OrvEnum) => new KeysPipe().transform(enumeracao).map(({ id, text }) => [id, text]);
  expect(itens(Sexo)).toEqual([
    ['MASCULINO', 'MASCULINO'],
    ['FEMININO', 'FEMININO'],
  ]);
  expect(itens(TipoEnvioNotificacao)).toEqual([]);
});
