import { criarFeed, type Feed } from './feed.ts';
import { criarPessoas, type Pessoa } from './pessoas.ts';
import { criarSorteio } from './sorteio.ts';

/** Everything that the service keeps; the endpoints read and change it in memory. */
export interface Dados {
  enderecoDosArquivos: string;
  /** Flags and texts that replace those of the portal's configuration. */
  portal: Record<string, unknown>;
  pessoas: Pessoa[];
  feed: Feed;
}

export function criarDados(): Dados {
  const sorteio = criarSorteio(7);
  return {
    enderecoDosArquivos: '',
    portal: {},
    pessoas: criarPessoas(sorteio, 420),
    feed: criarFeed(criarSorteio(11)),
  };
}
