import { inject, Injectable } from '@angular/core';
import { forkJoin, Observable } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { LoadScriptsService } from '@core/page/load-scripts.service';
import { consulta } from '@app/shared/infra/requisicoes/requisicoes';
import { Posicao } from './marcador';

/** The outside maps kit, whose script comes from the address in the settings. */
@Injectable({ providedIn: 'root' })
export class KitDeMapasService {
  private readonly config = getConfig();
  /** The middle of a map that has nothing to show. */
  readonly posicaoPadrao: Posicao = { lat: this.config.mapaLatitudePadrao, lng: this.config.mapaLongitudePadrao };
  private readonly scripts = inject(LoadScriptsService);

  /** Answers once maps can be drawn; before that nothing of the kit exists. */
  carregar(): Observable<unknown> {
    // The browser would take the script's element for the global of the same name.
    Object.assign(window, { google: window.google ?? {} });
    const { mapaApiUrl, mapaApiKey } = this.config;
    return forkJoin([
      this.script('assets/mapa/index.min.js', 'markerclusterer', () => !!window.markerClusterer),
      this.script(consulta(`${mapaApiUrl}/maps/api/js`, { key: mapaApiKey }), 'google', () => !!window.google?.maps),
    ]);
  }

  /** What is there is not loaded again: the kit does not stand to be in a page twice. */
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
