/*
 * Builds the whole state that the service works with, once per call of criarDados, and describes
 * its type. Dados takes its shape from the return types of the creating functions, so a field
 * added in one of them appears here without further work. The results are spread into one flat
 * object that the endpoints share and change.
 */
import { criarCelebracoes, type Celebracao } from './celebracoes.ts';
import { criarAcompanhamentos } from './acompanhamento.ts';
import { criarAssembleias } from './assembleias.ts';
import { criarConfirmacoes } from './confirmacoes.ts';
import { criarEnsino } from './ensino.ts';
import { criarEscalas } from './escalas.ts';
import { criarEventos } from './eventos.ts';
import { criarFamilias } from './familias.ts';
import { criarFeed, type Feed } from './feed.ts';
import { criarFinancas } from './financas.ts';
import { criarCadastros } from './cadastros.ts';
import { criarGrupos } from './grupos.ts';
import { criarKids } from './kids.ts';
import { criarMinisterios } from './ministerios.ts';
import { criarOfertas } from './ofertas.ts';
import { criarPessoas, type Pessoa } from './pessoas.ts';
import { criarRegistrosDoMembro } from './registro-do-membro.ts';
import { criarSorteio } from './sorteio.ts';

/**
 * Only the sender is required; the other names keep the capitals with which they are posted.
 */
export interface Publicacao {
  codRemetente: number;
  CodigoDestinatario?: number;
  Tipo?: string;
}

/** Everything that the service keeps; the endpoints read and change it in memory. */
export interface Dados
  extends
    ReturnType<typeof criarAssembleias>,
    ReturnType<typeof criarCadastros>,
    ReturnType<typeof criarConfirmacoes>,
    ReturnType<typeof criarRegistrosDoMembro>,
    ReturnType<typeof criarGrupos>,
    ReturnType<typeof criarEnsino>,
    ReturnType<typeof criarEscalas>,
    ReturnType<typeof criarEventos>,
    ReturnType<typeof criarFinancas>,
    ReturnType<typeof criarKids>,
    ReturnType<typeof criarMinisterios>,
    ReturnType<typeof criarOfertas>,
    ReturnType<typeof criarAcompanhamentos> {
  enderecoDosArquivos: string;
  /** Flags and texts that replace those of the portal's configuration. */
  portal: Record<string, unknown>;
  /**
   * The same array that the creating functions received, not a copy.
   */
  pessoas: Pessoa[];
  /** Notes and greetings that people sent, as they were posted. */
  publicacoes: Publicacao[];
  feed: Feed;
  celebracoes: Celebracao[];
}

/**
 * The order follows the needs: families are made from people, the members' records from both, and
 * the children's data also takes fichasMedicas from those records. Events and courses are kept in
 * constants because criarOfertas needs them too.
 */
export function criarDados(): Dados {
  const sorteio = criarSorteio(7);
  const pessoas = criarPessoas(sorteio, 420);
  const familias = criarFamilias(pessoas);
  const registros = criarRegistrosDoMembro(pessoas, familias);
  const celebracoes = criarCelebracoes();
  const ensino = criarEnsino(pessoas);
  const eventos = criarEventos(pessoas);
  // The parts share one level, so two of them must not use the same name: the later one would
  // replace the earlier. People must be complete by now, because criarCadastros notes who is in
  // the list and gives anyone added afterwards a barer record.
  return {
    enderecoDosArquivos: '',
    portal: {},
    feed: criarFeed(criarSorteio(11)),
    celebracoes,
    pessoas,
    publicacoes: [],
    ...registros,
    ...criarKids(pessoas, familias, registros.fichasMedicas),
    ...criarAssembleias(),
    ...criarCadastros(pessoas, familias),
    ...criarConfirmacoes(pessoas, celebracoes),
    ...ensino,
    ...eventos,
    ...criarOfertas(eventos, ensino),
    ...criarEscalas(celebracoes),
    ...criarFinancas(),
    ...criarGrupos(pessoas),
    ...criarMinisterios(pessoas),
    ...criarAcompanhamentos(pessoas),
  };
}
