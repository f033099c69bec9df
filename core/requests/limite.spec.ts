import { HttpErrorResponse, HttpRequest } from '@angular/common/http';
import { NEVER } from 'rxjs';
import { comLimite } from './limite';

const SETE_MEGABYTES = 7_000_000;

function comArquivo(bytes: number): FormData {
  const dados = new FormData();
  dados.append('Descricao', 'Apostila');
  dados.append('Arquivo', new File([new Uint8Array(bytes)], 'apostila.pdf'));
  return dados;
}

describe('comLimite', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each([
    ['a question', new HttpRequest('GET', '/ListarVeiculo'), 60],
    ['a write', new HttpRequest('POST', '/SalvarVeiculo', { placa: 'ABC1D23' }), 120],
    ['a file, by its size', new HttpRequest('POST', '/SalvarMaterial', comArquivo(SETE_MEGABYTES)), 400],
  ])('ends %s like a broken connection', (_nome, pedido, segundos) => {
    let falha: unknown;
    NEVER.pipe(comLimite(pedido)).subscribe({ error: (erro: unknown) => (falha = erro) });
    vi.advanceTimersByTime(segundos * 1000 - 1);
    expect(falha).toBeUndefined();
    vi.advanceTimersByTime(1);
    expect(falha).toBeInstanceOf(HttpErrorResponse);
    expect(falha).toMatchObject({ status: 0, url: pedido.url });
  });
});
