import type { IncomingHttpHeaders } from 'node:http';
import type { Dados } from './dados/dados.ts';
import type { Pessoa } from './dados/pessoas.ts';

export interface Pedido {
  consulta: Record<string, string>;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each endpoint knows what it is sent
  corpo: any;
  cabecalhos: IncomingHttpHeaders;
  /** True when nobody is signed in. */
  visitante: boolean;
  /** The signed-in person; reading this property refuses the request when there is none. */
  readonly pessoa: Pessoa;
}

/** One handler per endpoint, by method and name: "GET BuscarUsuario". A text answers as text, the rest as JSON. */
export type Endpoints = Record<string, (pedido: Pedido) => unknown>;
export type Area = (dados: Dados) => Endpoints;

/** Ends a request with a failure. */
export class Recusa extends Error {
  readonly status: number;
  readonly corpo: unknown;

  constructor(status: number, corpo: unknown) {
    super(`${status}`);
    this.status = status;
    this.corpo = corpo;
  }
}
