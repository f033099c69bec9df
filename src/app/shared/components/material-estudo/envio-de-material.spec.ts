import { Capacitor } from '@capacitor/core';
import { envioDeMaterial } from './material-estudo.component';

afterEach(() => vi.restoreAllMocks());

it.each([
  [false, 'Lição • 1.pdf', 'Lição • 1.pdf'],
  [true, 'Lição • 1.pdf', 'Licao_1.pdf'],
  [true, '🙏.PNG', '_.PNG'],
])('on a phone (%s) the file "%s" goes out as "%s", and its own name besides', (noTelefone, nome, enviado) => {
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(noTelefone);
  const envio = envioDeMaterial(new File(['%PDF'], nome), 61, 'Roteiro');
  expect([(envio.get('Arquivo') as File).name, envio.get('NomeArquivo')]).toEqual([enviado, nome]);
});
