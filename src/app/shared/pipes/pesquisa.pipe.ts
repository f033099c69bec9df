import { Pipe, PipeTransform } from '@angular/core';

/**
 * The items of a list whose named fields match what a person typed: `livros | pesquisa: 'nome,sigla' : termo`.
 * The term may be a regular expression ("^ana"); letter case never counts, accents do.
 */
@Pipe({ name: 'pesquisa' })
export class PesquisaPipe implements PipeTransform {
  transform<T extends object>(lista: T[], chaves: string, termo?: string | null): T[];
  transform<T extends object>(
    lista: T[] | null | undefined,
    chaves: string,
    termo?: string | null,
  ): T[] | null | undefined;
  transform<T extends object>(lista: T[] | null | undefined, chaves: string, termo?: string | null) {
    if (!termo) {
      return lista;
    }
    const confere = criarTeste(termo);
    return (lista ?? []).filter((item) =>
      chaves
        .split(',')
        .some((chave) => Object.hasOwn(item, chave) && confere(String((item as Record<string, unknown>)[chave] ?? ''))),
    );
  }
}

function criarTeste(termo: string): (texto: string) => boolean {
  const digitado = termo.toLowerCase();
  const contem = (texto: string) => texto.toLowerCase().includes(digitado);
  try {
    const expressao = new RegExp(termo, 'i');
    return (texto) => contem(texto) || expressao.test(texto);
  } catch {
    return contem;
  }
}
