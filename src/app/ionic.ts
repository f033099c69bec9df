import { provideAppInitializer } from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize, type IonicConfig } from '@ionic/core/components';

/**
 * What `provideIonicAngular` does, except that it brings modals and popovers into the first download. Here
 * `DialogoService` fetches them after the first screen.
 */
export const provideIonic = (config: IonicConfig & { useSetInputAPI: boolean }) => [
  { provide: ConfigToken, useValue: config },
  provideAppInitializer(() => {
    document.documentElement.classList.add('ion-ce');
    initialize(config);
  }),
  provideComponentInputBinding(),
  AngularDelegate,
];
