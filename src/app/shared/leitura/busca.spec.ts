import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { Busca } from './busca';

describe('Busca', () => {
  let respostas: Record<string, Subject<string[] | null>>;
  let busca: Busca<string>;

  const criar = (opcoes?: ConstructorParameters<typeof Busca>[1]) =>
    TestBed.runInInjectionContext(() => new Busca<string>((texto) => (respostas[texto] = new Subject()), opcoes));
  const responder = async (texto: string, lista: string[] | null) => {
    respostas[texto].next(lista);
    respostas[texto].complete();
    await Promise.resolve();
  };

  beforeEach(() => {
    respostas = {};
    busca = criar();
  });

  it('brings nothing back after a choice', async () => {
    busca.buscar('ana');
    await responder('ana', ['Ana Lima']);
    busca.buscar('ana l');
    busca.limpar();
    await responder('ana l', ['Ana Lima']);
    expect(busca.itens).toEqual([]);
    expect(busca.vazia).toBe(false);
  });

  it('holds the results back while those of another text are awaited, not while they are read again', async () => {
    busca.buscar('ana');
    await responder('ana', ['Ana Lima']);
    busca.reler();
    expect(busca.trocando).toBe(false);
    busca.buscar('bia');
    expect([busca.itens, busca.trocando]).toEqual([['Ana Lima'], true]);
    respostas['bia'].error('sem rede');
    await Promise.resolve();
    expect([busca.itens, busca.trocando]).toEqual([['Ana Lima'], false]);
    busca.reler();
    expect(busca.trocando).toBe(true);
    await responder('bia', ['Bia Reis']);
    expect([busca.itens, busca.trocando]).toEqual([['Bia Reis'], false]);
  });

  it('takes a missing list for an empty one', async () => {
    busca.buscar('zz');
    await responder('zz', null);
    expect(busca.vazia).toBe(true);
  });

  it('empties the results with their text, where an empty text is no question', async () => {
    busca = criar({ perguntaSemTexto: false });
    busca.buscar('ana');
    await responder('ana', ['Ana Lima']);
    busca.buscar('ana l');
    expect([busca.itens, busca.carregando]).toEqual([[], true]);
    busca.buscar('');
    expect(busca.itens).toEqual([]);
    await responder('ana l', ['Ana Lima']);
    expect([busca.itens, busca.vazia, busca.carregando]).toEqual([[], false, false]);
    expect(Object.keys(respostas)).toEqual(['ana', 'ana l']);
  });

  it('tells a failed search from one that found nothing, and tries again', async () => {
    busca.buscar('ana');
    expect([busca.carregando, busca.vazia]).toEqual([true, false]);
    respostas['ana'].error('sem rede');
    await Promise.resolve();
    expect([busca.carregando, busca.vazia, busca.falha]).toEqual([false, false, 'sem rede']);
    busca.reler();
    await responder('ana', ['Ana Lima']);
    expect([busca.itens, busca.falha]).toEqual([['Ana Lima'], undefined]);
  });
});
