const semNada = (resposta: unknown) => resposta === null || resposta === undefined || resposta === '';

function recusar(resposta: unknown): never {
  throw resposta || new Error('The service answered something else than was asked for');
}

/** An answer that is no list tells why there is none. */
export function listaOuFalha<T>(resposta: T[] | null): T[] | null {
  if (semNada(resposta)) {
    return null;
  }
  return Array.isArray(resposta) ? resposta : recusar(resposta);
}

/**
 * The same for a single record, in place of which the service may send a text. It stands right behind the request, before
 * anything is taken from the answer: `http.get<Evento>(...).pipe(map(registroOuFalha))`. No record, or one without any
 * field, is an empty answer.
 */
export function registroOuFalha<T extends object | null>(resposta: T): T {
  if (semNada(resposta)) {
    return null as T;
  }
  if (typeof resposta !== 'object' || Array.isArray(resposta)) {
    return recusar(resposta);
  }
  return Object.keys(resposta ?? {}).length ? resposta : (null as T);
}

/** For a command on whose word something is let happen: whatever is no clear yes is a no. */
export const simClaro = <T extends { sucesso?: boolean }>(resposta: T | null) => ({
  ...registroOuFalha(resposta),
  sucesso: resposta?.sucesso === true,
});

/** The service writes some of its numbers as texts: they become numbers where a record comes in. */
export function comNumeros<T extends object>(registro: T, ...chaves: (keyof T)[]): T {
  const presentes = chaves.filter((chave) => registro[chave] !== null && registro[chave] !== undefined);
  return { ...registro, ...Object.fromEntries(presentes.map((chave) => [chave, Number(registro[chave])])) };
}

/** For a list whose codes the service may write as texts: `http.get<Lider[]>(...).pipe(map(listaComNumeros('codigo')))`. */
export const listaComNumeros =
  <T extends object>(...chaves: (keyof T)[]) =>
  (lista: T[] | null): T[] =>
    listaOuFalha(lista)?.map((item) => comNumeros(item, ...chaves)) ?? [];
