import { inject } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { firstValueFrom, fromEvent, merge } from 'rxjs';

/**
 * Returns a function that closes a side menu. A menu that still moves would ignore that, so it waits for the end of the
 * movement. Create it as a field of the component.
 */
export function fecharMenu(): (menuId: string) => Promise<void> {
  const menu = inject(MenuController);
  return async (menuId) => {
    if (await menu.isAnimating()) {
      // Whoever waited only for a menu to open would also close it the next time, if it was closing already.
      await firstValueFrom(merge(fromEvent(document, 'ionDidOpen'), fromEvent(document, 'ionDidClose')));
    }
    await menu.close(menuId);
  };
}
