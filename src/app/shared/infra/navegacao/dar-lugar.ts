import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

/**
 * For a screen that has ended, or was opened without what it needs, by a notice or a typed address: `darLugar = darLugar();`,
 * then `this.darLugar(url)` shows another one in its place, and "back" does not find it.
 */
export function darLugar(): (url: string) => Promise<boolean> {
  const nav = inject(NavController);
  return (url) => nav.navigateForward(url, { replaceUrl: true });
}
