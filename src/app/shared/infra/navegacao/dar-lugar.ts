import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

/**
 * For a screen that was opened without what it needs, by a notice or a typed address: `darLugar = darLugar();`, then
 * `this.darLugar(url)` shows the list in its place, and "back" does not find the empty screen.
 */
export function darLugar(): (url: string) => Promise<boolean> {
  const nav = inject(NavController);
  return (url) => nav.navigateForward(url, { replaceUrl: true });
}
