import { KidsRetornoCheckin } from '@app/shared/entidades/kids/kids-checkin';

/** A child, as the lists of the kids' area have it; not every list fills every field. */
export interface KidsCrianca {
  codigo: number;
  nome: string;
  nomeAbreviado: string;
  foto?: string | null;
  /** How the guardian is related to the child: see `ehAutorizado`. */
  parentesco?: string | null;
  /** The child's group. */
  descKids?: string | null;
  /** 0 when the child has none. */
  numeroControle?: number | null;
  fezReserva?: boolean;
  remedio?: boolean;
  ehVisitante?: boolean;
  ehDeficiente?: boolean;
  ehAniversariante?: boolean;
  ehAlergico?: boolean;

  // The fields below are set by the screen that shows the child, not read from the service.
  /** Chosen for the next label, check-in or check-out. */
  imprimir?: boolean;
  retornoCheckin?: KidsRetornoCheckin;
  /** Whether the last check-in of the child was refused; undefined if none was tried. It stays when `retornoCheckin` goes. */
  recusada?: boolean;
  /** The room that a volunteer chose among several. */
  codSala?: number | null;
}

/** A child who was checked in, as volunteers see it. */
export interface KidsCriancaNaSala extends KidsCrianca {
  codKidsCheckin: number;
  codPessoaResponsavelCheckin: number;
  telefoneResponsavel?: string | null;
  dataCheckin: string;
  horaInicial: string;
  temCheckout?: boolean;
}

/** Who may collect a child. */
export interface KidsPessoaAutorizada {
  codigo: number;
  nome: string;
  urlFoto?: string | null;
  descParentesco?: string | null;
}

/** An adult found by name. */
export interface KidsPessoa {
  codigo: number;
  nome: string;
  urlFoto?: string | null;
  nomeIgreja?: string | null;
}

/** A child of another family whom the person may collect; every other child is the person's own family. */
export const ehAutorizado = ({ parentesco }: KidsCrianca) => parentesco === 'AUTORIZADA' || parentesco === 'AUTORIZADO';

/** A child's short name, or the whole one where somebody else in the list has the same short one, as sisters often do. */
export const nomeNaLista = ({ codigo, nome, nomeAbreviado }: KidsCrianca, lista: KidsCrianca[]) =>
  lista.some((outra) => outra.codigo !== codigo && outra.nomeAbreviado === nomeAbreviado) ? nome : nomeAbreviado;

/** "Família" and "Autorizados", each with its children in their order; a group without children is left out. */
export const porGrupo = <T extends KidsCrianca>(criancas: T[]) =>
  [
    { titulo: 'Família', criancas: criancas.filter((crianca) => !ehAutorizado(crianca)) },
    { titulo: 'Autorizados', criancas: criancas.filter(ehAutorizado) },
  ].filter((grupo) => grupo.criancas.length);
