// The three layers of the shell are always shown together: they are loaded together too.
export { LayoutLgComponent } from './layout-lg.component';
export { LayoutSmallComponent } from './layout-small.component';
export { TabsPageComponent } from './tabs-page.component';
