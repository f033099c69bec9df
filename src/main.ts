import { enableProdMode } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from '@app/app.component';
import { appConfig } from '@app/app.config';
import { environment } from '@env/environment';

// Phones with iOS 17 or earlier have no URL.parse.
URL.parse ??= (url, base) => (URL.canParse(url, base) ? new URL(url, base) : null);

if (environment.production) {
  enableProdMode();
}

// From a task of its own: a browser that is being watched, as in tests, reads this whole file a second time to note
// where a request came from that leaves while the file runs.
queueMicrotask(() =>
  bootstrapApplication(AppComponent, appConfig)
    .catch((erro) => console.error(erro))
    .finally(() => window.appBootstrap?.()),
);
