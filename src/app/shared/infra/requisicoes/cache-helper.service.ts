import { Injectable } from '@angular/core';

/** Tells a screen whether its lists are old enough to be loaded again; each screen provides its own. */
@Injectable()
export class CacheHelperService {
  private tempoCarregamento = 0;

  deveCarregar(tempoCache = 3): boolean {
    const agora = Date.now();
    if ((agora - this.tempoCarregamento) / 60_000 < tempoCache) {
      return false;
    }
    this.tempoCarregamento = agora;
    return true;
  }
}
