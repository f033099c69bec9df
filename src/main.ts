import '@app/shared/infra/navegacao/navigation-api';
import { enableProdMode } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from '@app/app.component';
import { appConfig } from '@app/app.config';
import { environment } from '@env/environment';

// Missing before iOS 18 and Chrome 126; some of these browsers lack URL.canParse, too.
URL.parse ??= (url, base) => {
  try {
    return new URL(url, base);
  } catch {
    return null;
  }
};

// An outside page may have opened the application in the window "_system": the next outside link would take its place.
window.name = '';

if (environment.production) {
  enableProdMode();
}

// Started from a task of its own: if a request leaves while this file still runs, the tools with which browsers are watched
// read the whole file again to find out who sent it.
queueMicrotask(() =>
  bootstrapApplication(AppComponent, appConfig)
    .catch((erro) => console.error(erro))
    .finally(() => window.appBootstrap?.()),
);
