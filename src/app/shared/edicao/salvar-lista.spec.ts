import { of } from 'rxjs';
import { salvarLista } from './salvar-lista';

describe('salvarLista', () => {
  const linha = (codigo: number, nota: number | null) => ({ codigo, nota });
  const salvar = (agora: unknown) => {
    const gravar = vi.fn(() => of(''));
    const falha = vi.fn();
    const aVista = [linha(1, null), linha(2, 5), linha(3, 5)];
    const juntar = (atual: (typeof aVista)[0], { nota }: (typeof aVista)[0]) => ({
      ...atual,
      nota: nota && atual.nota,
    });
    salvarLista(of(agora as typeof aVista), aVista, 'codigo', juntar, gravar).subscribe({ error: falha });
    return { gravar, falha };
  };

  it('sends the rows on view, each as the service holds it now but for what was changed here', () => {
    const { gravar } = salvar([linha(9, 8), linha(2, 8), linha(1, 8)]);
    expect(gravar.mock.calls).toEqual([[[linha(1, null), linha(2, 8), linha(3, 5)]]]);
  });

  it('writes nothing when the list is refused', () => {
    const { gravar, falha } = salvar({ sucesso: false, mensagem: 'A lista está fechada.' });
    expect([gravar.mock.calls, falha.mock.calls]).toEqual([[], [['A lista está fechada.']]]);
  });
});
