import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { CadastroVisitanteService } from './cadastro-visitante.service';

describe('CadastroVisitanteService', () => {
  let service: CadastroVisitanteService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
    service = TestBed.inject(CadastroVisitanteService);
  });

  afterEach(() => vi.useRealTimers());

  it.each([
    ['2023-08-14', '1991-08-14', 32],
    ['2023-08-13', '1991-08-14T00:00:00.000Z', 31],
    ['2023-08-14', new Date(1991, 7, 14), 32],
    ['2023-02-28', '2004-02-29', 18],
    ['2023-03-01', '2004-02-29', 19],
    ['2023-08-14', '2023-12-01', -1],
    ['2023-08-14', '1799-12-31', 0],
    ['2023-08-14', 'não sei', 0],
    ['2023-08-14', '', 0],
    ['2023-08-14', undefined, 0],
  ])('on %s, a person born on %s is %i years old', (hoje, nascimento, idade) => {
    vi.useFakeTimers({ now: new Date(`${hoje}T10:00:00`) });
    expect(service.obterIdade(nascimento)).toBe(idade);
  });

  it('keeps the origin and the worship service of a registration', () => {
    expect([service.obterOrigemCadastro(), service.obterCodLocalDecisao()]).toEqual([undefined, {}]);
    service.adicionarOrigemCadastro(2);
    service.adicionarCodLocalDecisao(9);
    service.adicionarOrigemCadastro();
    expect([service.obterOrigemCadastro(), service.obterCodLocalDecisao()]).toEqual([undefined, { codCulto: 9 }]);
  });

  it.each<[string, () => Observable<unknown>]>([
    ['GET BuscarVisitantePG?NomeVisitante=Ana%20%26%20Jo%C3%A3o', () => service.pesquisarVisitantePG('Ana & João')],
    ['GET BuscarVisitanteCulto?nomeVisitante=%2312', () => service.pesquisarVisitanteCulto('#12')],
    ['GET ObterResponsavel?filtro=Z%C3%A9', () => service.pesquisarResponsavel('Zé')],
    ['POST SalvarVisitantePG?CodigoPG=7 {"nome":"Ana"}', () => service.salvarVisitante(7, { nome: 'Ana' })],
    ['POST AdicionarVisitantePG?CodigoPG=7&CodigoPessoa=42 null', () => service.adicionarVisitante(7, 42)],
    ['POST SalvarVisitanteCulto {"nome":"Ana"}', () => service.salvarVisitanteCulto({ nome: 'Ana' })],
  ])('sends %s', (pedido, enviar) => {
    enviar().subscribe();
    const { request } = TestBed.inject(HttpTestingController).expectOne(() => true);
    const corpo = request.method === 'POST' ? ` ${JSON.stringify(request.body)}` : '';
    expect(`${request.method} ${request.url}${corpo}`).toBe(pedido);
    // A write may answer "Visitante salvo.", which is no JSON.
    expect(request.responseType).toBe(request.method === 'POST' ? 'text' : 'json');
  });
});
