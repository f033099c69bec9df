import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { ListaDaTela } from './lista-da-tela';

interface Presenca {
  codigo: number;
  presente?: boolean;
}

describe('ListaDaTela', () => {
  let respostas: Subject<Presenca[] | null>[];
  let lista: ListaDaTela<Presenca, [data: string]>;

  const sinais = () => [lista.carregando, !!lista.falha, lista.vazia];
  const CARREGANDO = [true, false, false];
  const FALHA = [false, true, false];
  const VAZIA = [false, false, true];
  const NADA = [false, false, false];

  beforeEach(() => {
    respostas = [];
    lista = TestBed.runInInjectionContext(
      () => new ListaDaTela((_data: string) => respostas[respostas.push(new Subject()) - 1]),
    );
  });

  it('is loading, failed, empty or full, one at a time', () => {
    expect(sinais()).toEqual(NADA);
    lista.ler('2026-03-01');
    expect(sinais()).toEqual(CARREGANDO);
    respostas[0].error(new Error());
    expect(sinais()).toEqual(FALHA);
    lista.reler();
    expect(sinais()).toEqual(CARREGANDO);
    respostas[1].next(null);
    expect(sinais()).toEqual(VAZIA);
    lista.reler();
    expect(sinais()).toEqual(CARREGANDO);
    respostas[2].next([{ codigo: 1 }]);
    expect(sinais()).toEqual(NADA);
  });

  it('keeps what is shown while the same question is asked again, also when that fails', () => {
    lista.ler('2026-03-01');
    respostas[0].next([{ codigo: 1 }]);
    lista.reler();
    expect(sinais()).toEqual(NADA);
    respostas[1].next({ sucesso: false, mensagem: 'Sem permissão.' } as never);
    expect(lista.itens).toEqual([{ codigo: 1 }]);
    expect(sinais()).toEqual(FALHA);
  });

  it('shows nothing of a former question under the next', () => {
    lista.ler('2026-03-01');
    respostas[0].next([{ codigo: 1 }]);
    lista.ler('2026-03-08');
    expect(lista.itens).toEqual([]);
    lista.ler('2026-03-15');
    respostas[2].next([{ codigo: 3 }]);
    respostas[1].next([{ codigo: 2 }]);
    expect(lista.itens).toEqual([{ codigo: 3 }]);
  });
});
