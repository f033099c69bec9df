import type { InputSignalWithTransform } from '@angular/core';

type ValorDaEntrada<T> = T extends InputSignalWithTransform<infer _Lido, infer Valor> ? Valor : never;

/** The inputs of a component, as a caller writes them. */
type Entradas<T> = { [K in keyof T as [ValorDaEntrada<T[K]>] extends [never] ? never : K]?: ValorDaEntrada<T[K]> };

/** Values for the inputs of T only: a name that T lacks does not compile, not even in an object from a variable. */
export type SoEntradas<T, D> = D & Entradas<T> & Record<Exclude<keyof D, keyof Entradas<T>>, never>;

/** What the component gives when it closes: see `fecharModal`. */
export type Resultado<T> = T extends { fechar: (resultado?: infer R) => void } ? R : undefined;
