import { Injectable } from '@angular/core';

/** Adds outside scripts to the page and removes them again. */
@Injectable({ providedIn: 'root' })
export class LoadScriptsService {
  private readonly prontos = new WeakSet<HTMLScriptElement>();

  loadScript(url: string, id: string, callback: () => void, aoFalhar: () => void = () => undefined): void {
    const existente = document.getElementById(id) as HTMLScriptElement | null;
    if (existente && this.prontos.has(existente)) {
      callback();
      return;
    }
    const script = existente ?? this.criar(url, id);
    script.addEventListener('load', callback, { once: true });
    script.addEventListener('error', aoFalhar, { once: true });
    if (!existente) {
      document.head.append(script);
    }
  }

  cleanUp(id: string): void {
    document.getElementById(id)?.remove();
  }

  private criar(url: string, id: string): HTMLScriptElement {
    const script = document.createElement('script');
    script.id = id;
    script.src = url;
    script.async = true;
    script.addEventListener('load', () => this.prontos.add(script), { once: true });
    // A script that failed must not keep the next attempt from loading it.
    script.addEventListener('error', () => script.remove(), { once: true });
    return script;
  }
}
