import { inject, Injectable } from '@angular/core';
import { forkJoin, Observable, switchMap, throwError, timeout } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { LoadScriptsService } from '@core/page/load-scripts.service';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { Posicao } from './marcador';

const BIBLIOTECAS = ['core', 'maps', 'marker', 'routes'];
/** The function that the kit calls once its libraries can be imported, some time after its script has loaded. */
const CHAMADA = 'aoChegarOKitDeMapas';
/** Milliseconds after which people are told that maps don't come. Another attempt goes on waiting for the same script. */
const ESPERA = 20_000;

/** Loads the maps kit, a script of an outside service whose address is in the settings. */
@Injectable({ providedIn: 'root' })
export class KitDeMapasService {
  private readonly config = getConfig();
  /** The centre of a map that has nothing to show. */
  readonly posicaoPadrao: Posicao = { lat: this.config.mapaLatitudePadrao, lng: this.config.mapaLongitudePadrao };
  private readonly scripts = inject(LoadScriptsService);
  private readonly chamado = new Promise<void>((chamar) => Object.assign(window, { [CHAMADA]: chamar }));

  /** Emits once maps can be drawn. Before that, `google.maps` lacks its classes. */
  carregar(): Observable<unknown> {
    const { mapaApiUrl, mapaApiKey } = this.config;
    if (!mapaApiKey) {
      // The kit would come all the same, and cover its maps with a complaint.
      return throwError(() => new Error('The settings hold no key for maps'));
    }
    // Without this, the browser would make the script element, whose id is "google", the value of `window.google`.
    Object.assign(window, { google: window.google ?? {} });
    const endereco = consulta(`${mapaApiUrl}/maps/api/js`, { key: mapaApiKey, loading: 'async', callback: CHAMADA });
    return forkJoin([
      this.script('assets/mapa/index.min.js', 'markerclusterer', () => !!window.markerClusterer),
      this.script(endereco, 'google', () => !!window.google?.maps).pipe(
        switchMap(() => this.chamado),
        switchMap(() => Promise.all(BIBLIOTECAS.map((nome) => google.maps.importLibrary(nome)))),
      ),
    ]).pipe(timeout(ESPERA));
  }

  /** Loads a script unless it is there already, because the kit breaks when a page loads it twice. */
  private script(endereco: string, id: string, existe: () => boolean): Observable<true> {
    return new Observable((quem) => {
      const verificar = () => {
        if (existe()) {
          quem.next(true);
          quem.complete();
        } else {
          this.scripts.cleanUp(id);
          quem.error(new Error(`No ${id} in its script`));
        }
      };
      if (existe()) {
        verificar();
      } else {
        this.scripts.loadScript(endereco, id, verificar, verificar);
      }
    });
  }
}
