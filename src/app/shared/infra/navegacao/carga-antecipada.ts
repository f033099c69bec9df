import { Injectable } from '@angular/core';
import { PreloadingStrategy, Route } from '@angular/router';
import { catchError, EMPTY, Observable, switchMap, timer } from 'rxjs';

/** Loading ahead begins after this many milliseconds, so that it does not slow the first screen down. */
const INICIO = 3000;
const INTERVALO = 50;

/** Loads the screens of all areas in the background, one after the other, so that none holds up what is in use. */
@Injectable({ providedIn: 'root' })
export class CargaAntecipada implements PreloadingStrategy {
  private pedidas = 0;

  preload(_rota: Route, carregar: () => Observable<unknown>): Observable<unknown> {
    return timer(INICIO + INTERVALO * this.pedidas++).pipe(
      switchMap(() => carregar()),
      catchError(() => EMPTY), // a screen that failed to load is tried again when it is opened
    );
  }
}
