import { TestBed } from '@angular/core/testing';
import { NEVER, Observable, of, throwError } from 'rxjs';
import { CheckoutKidsService } from './checkout-kids.service';
import { KidsService } from './kids.service';

const crianca = (nome: string, codigo: number, numeroControle = 0) => ({ nome, codigo, numeroControle });

it.each<[caso: string, lista$: Observable<object[]>, nome?: string]>([
  ['has its code on the card', of([crianca('Lorena', 807), crianca('Benjamim', 808)]), 'Lorena'],
  ['has its control number there', of([crianca('Davi', 802, 807)]), 'Davi'],
  ['is one of two with this code', of([crianca('Lorena', 807), crianca('Davi', 802, 807)])],
  ['is not in the list', of([crianca('Benjamim', 808)])],
  ['has a list that fails', throwError(() => new Error('500'))],
  ['has a list that never comes', NEVER],
])('a child who %s can be collected', (_caso, lista$, nome) => {
  vi.useFakeTimers();
  const autorizados = [{ codigo: 106, nome: 'Adriana' }];
  const obterCriancaVinculado = vi.fn(() => lista$);
  const kids = { obterPessoaAutorizada: () => of(autorizados), obterCriancaVinculado };
  TestBed.configureTestingModule({ providers: [{ provide: KidsService, useValue: kids }] });
  const ouvir = vi.fn();
  TestBed.inject(CheckoutKidsService).obterAutorizados(807).subscribe(ouvir);
  vi.advanceTimersByTime(3000);
  vi.useRealTimers();
  expect(obterCriancaVinculado).toHaveBeenCalledExactlyOnceWith(106);
  expect(ouvir).toHaveBeenCalledExactlyOnceWith({ autorizados, crianca: nome });
});
