import { HttpErrorResponse } from '@angular/common/http';
import { Subject } from 'rxjs';
import { Passo } from './passo';

interface Linha {
  codigo: number;
  resposta: string;
}

describe('Passo', () => {
  const perdida = new HttpErrorResponse({ status: 0 });
  let passo: Passo<Linha>;
  let leitura: Subject<Linha[]>;
  let escrita: Subject<string>;
  let enviadas: Linha[];

  const lista = (...respostas: string[]) => respostas.map((resposta, posicao) => ({ codigo: posicao + 1, resposta }));
  const responder = (...respostas: string[]) => {
    leitura.next(lista(...respostas));
    leitura.complete();
  };
  const salvo = () => {
    escrita.next('');
    escrita.complete();
  };
  const abrir = (...respostas: string[]) => {
    const agora = { linhas: lista(...respostas), pedidasEm: performance.now() };
    passo.receber(agora, { abrindo: true });
  };
  const escrever = (codigo: number, resposta: string) => passo.mudar({ codigo, resposta: '' }, { resposta });
  const salvar = () => passo.salvar().subscribe({ error: () => undefined });

  beforeEach(() => {
    passo = new Passo<Linha>({
      titulo: '',
      chave: ({ codigo }) => codigo,
      campos: ['resposta'],
      valor: (resposta) => String(resposta).trim(),
      ler: () => (leitura = new Subject()),
      gravar: (linhas) => {
        enviadas = linhas;
        return (escrita = new Subject());
      },
      falha: '',
      deVolta: '',
    });
    abrir('', '');
  });

  it('keeps what is typed while a slow save ends, and sends it with the next one', () => {
    escrever(1, 'A oração');
    salvar();
    escrever(2, 'O louvor');
    responder('', '');
    escrever(1, 'A palavra');
    salvo();
    expect(enviadas).toEqual(lista('A oração', ''));
    expect(passo.linhas()).toEqual(lista('A palavra', 'O louvor'));
    salvar();
    responder('A oração', '');
    expect(enviadas).toEqual(lista('A palavra', 'O louvor'));
  });

  it.each([
    ['was lost', () => escrita.error(perdida)],
    ['never came, as the session had ended', () => escrita.complete()],
  ])('takes back what may have been saved although its answer %s', (_, terminar) => {
    escrever(1, 'A oração');
    salvar();
    responder('', '');
    terminar();
    escrever(1, '');
    salvar();
    responder('A oração', 'O louvor');
    expect(enviadas).toEqual(lista('', 'O louvor'));
  });

  it('brings back what was refused only until it is taken back', () => {
    escrever(1, '80');
    salvar();
    leitura.error(perdida);
    expect(passo.esquecerNaoEnviado()).toBe(false);
    abrir('', '');
    expect([passo.linhas(), passo.porSalvar()]).toEqual([lista('80', ''), true]);
    escrever(1, '');
    abrir('', 'O louvor');
    expect([passo.linhas(), passo.porSalvar()]).toEqual([lista('', 'O louvor'), false]);
    escrever(2, ''); // as it was sent, but only because nobody had answered it then
    expect(passo.esquecerNaoEnviado()).toBe(true);
  });

  it('gives up what was never sent, not what is on its way', () => {
    escrever(1, 'A oração');
    salvar();
    escrever(1, 'A palavra');
    escrever(2, 'O louvor');
    expect(passo.esquecerNaoEnviado()).toBe(true);
    expect([passo.linhas(), passo.porSalvar()]).toEqual([lista('A oração', ''), false]);
  });

  it('keeps the answer in a row that has joined during a save, and forgets no row for an outdated answer', () => {
    escrever(1, 'A oração');
    salvar();
    responder('', '');
    passo.ler().subscribe();
    const antiga = leitura;
    passo.ler().subscribe();
    responder('', '', '');
    escrever(3, 'Visita');
    salvo();
    antiga.next(lista('', ''));
    expect(passo.linhas()).toEqual(lista('A oração', '', 'Visita'));
    expect(passo.mudou()).toBe(true);
  });

  it('takes no answer from before the end of a save, nor one that says the same as what is being typed', () => {
    escrever(1, 'A oração');
    salvar();
    responder('', '');
    passo.ler().subscribe();
    salvo();
    responder('', '');
    expect(passo.linhas()).toEqual(lista('A oração', ''));
    escrever(1, 'A oração ');
    passo.ler().subscribe();
    responder('A oração', '');
    expect(passo.linhas()).toEqual(lista('A oração ', ''));
  });

  it('writes nothing over what another leader has saved since, though only the answer to a later question tells of it', () => {
    escrever(1, 'A oração');
    salvar();
    const doEnvio = leitura;
    passo.ler().subscribe();
    responder('', 'O louvor');
    doEnvio.next(lista('', ''));
    expect(enviadas).toEqual(lista('A oração', 'O louvor'));
  });

  it('does not bring back what was deleted: neither a lost save nor an earlier question does', () => {
    escrever(1, '80');
    salvar();
    responder('', '');
    escrita.error(perdida);
    passo.ler().subscribe();
    passo.trocar(lista('', ''));
    responder('80', '');
    expect([passo.linhas(), passo.mudou()]).toEqual([lista('', ''), false]);
  });

  it('leaves a row to whoever has changed it since, but only when the report is opened', () => {
    escrever(1, 'A oração');
    escrever(2, 'O louvor');
    passo.ler().subscribe();
    responder('A música', '');
    expect(passo.linhas()).toEqual(lista('A oração', 'O louvor'));
    abrir('A palavra', '');
    expect(passo.linhas()).toEqual(lista('A palavra', 'O louvor'));
  });
});
