import { inject, InjectionToken, linkedSignal, signal, untracked, WritableSignal } from '@angular/core';
import { Usuario } from './usuario';

/** Who is signed in: a new record for each session. */
export const USUARIO = new InjectionToken('USUARIO', { providedIn: 'root', factory: () => signal(new Usuario()) });

/**
 * What an application-wide service holds of a person: it starts anew with each session, so that nothing of one person
 * is left for the next.
 *
 * Create it as a field of the service: `readonly criancas = daSessao<Crianca[]>(() => []);`
 */
export function daSessao<T>(inicial: () => T): WritableSignal<T> {
  return linkedSignal({ source: inject(USUARIO), computation: () => untracked(inicial) });
}
