import { inject, Signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationSkipped, NavigationSkippedCode, Router } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { urlPrefix } from '@app/shared/infra/navegacao/prefix.guard';

/**
 * Tells the page on view that it is entered when a menu asks for it again. The router does nothing then, and the page
 * would go on showing the child or the group that another screen handed over.
 */
export function entrarDeNovo(outlet: Signal<IonRouterOutlet>): void {
  const router = inject(Router);
  router.events.pipe(takeUntilDestroyed()).subscribe((evento) => {
    const mesmaPagina =
      evento instanceof NavigationSkipped && evento.code === NavigationSkippedCode.IgnoredSameUrlNavigation;
    if (mesmaPagina && router.url.startsWith(`/${urlPrefix}/`)) {
      for (const entrada of ['ionViewWillEnter', 'ionViewDidEnter']) {
        outlet().activatedView?.element.dispatchEvent(new CustomEvent(entrada));
      }
    }
  });
}
