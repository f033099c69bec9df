/** Stands on the element of a component while something is marked in it that is not saved yet. */
export const COM_MARCAS = 'com-marcas';

/** Whether the person has typed something into the forms below this element. */
export const temTexto = (elemento?: Element | null) => !!elemento?.querySelector('.ng-dirty');

/**
 * Puts a mark onto a row, and gives a function that puts it onto the same row of a new answer. The service identifies
 * rows by `codigo` or by other fields that begin with "cod", and some by nothing but their name.
 */
export function marcarLinha<T>(linha: T & object, mudanca: Partial<T>): (linhas: T[]) => T[] {
  const identidade = (uma: T) => {
    const campos = Object.entries(uma ?? {}).filter(([nome]) => !(nome in mudanca));
    const codigos = campos.filter(([nome]) => nome === 'codigo');
    const outros = codigos.length ? codigos : campos.filter(([nome]) => nome.startsWith('cod'));
    return JSON.stringify(outros.length ? outros : campos.filter(([nome]) => nome === 'nome'));
  };
  const marcada = identidade(linha);
  return (linhas) => {
    linhas
      .filter((outra) => outra === linha || identidade(outra) === marcada)
      .forEach((outra) => Object.assign(outra as object, mudanca));
    return [...linhas];
  };
}
