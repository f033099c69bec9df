import { provideAppInitializer } from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import {
  initialize,
  iosTransitionAnimation,
  mdTransitionAnimation,
  type AnimationBuilder,
  type IonicConfig,
} from '@ionic/core/components';

/**
 * Ionic's own animations. By itself it would load them with the second page, which would stay empty if the
 * connection had gone by then.
 */
const navAnimation: AnimationBuilder = (pagina, opcoes) =>
  (opcoes.mode === 'ios' ? iosTransitionAnimation : mdTransitionAnimation)(pagina, opcoes);

/**
 * What `provideIonicAngular` does, except that it brings modals and popovers into the first download. Here
 * `DialogoService` fetches them after the first screen.
 */
export const provideIonic = (config: IonicConfig & { useSetInputAPI: boolean }) => [
  { provide: ConfigToken, useValue: config },
  provideAppInitializer(() => {
    document.documentElement.classList.add('ion-ce');
    initialize({ navAnimation, ...config });
  }),
  provideComponentInputBinding(),
  AngularDelegate,
];
