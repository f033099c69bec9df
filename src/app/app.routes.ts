import { Routes, UrlMatcher, UrlSegment } from '@angular/router';
import { LayoutLgComponent } from './layout/layout-lg.component';
import { LayoutSmallComponent } from './layout/layout-small.component';
import { TabsPageComponent } from './layout/tabs-page.component';
import areas from './routes/areas';
import { features_home } from './shared/infra/features/home';
import { features_membresia } from './shared/infra/features/membresia';
import { PrefixGuard, urlPrefix } from './shared/infra/navegacao/prefix.guard';
import { rotasDeTeste, telasDeTeste } from './rotas-de-teste';

/** Like "**", but with the address as a parameter: otherwise Ionic would use one page for all addresses. */
const qualquerEndereco: UrlMatcher = (consumed) => ({
  consumed,
  posParams: { endereco: new UrlSegment(consumed.join('/'), {}) },
});

/** The shell, the route tables and the home feed come with the first download; every other screen is loaded later. */
export const routes: Routes = [
  ...rotasDeTeste,
  { path: 'login', loadComponent: () => import('./routes/login/login.component') },
  { path: 'loadFailure', loadComponent: () => import('./shared/infra/telas/load-failure.component') },
  { path: 'ajuda', loadComponent: () => import('./routes/ajuda/ajuda.component') },
  { path: 'novoCadastro', loadComponent: () => import('./routes/novo-cadastro/novo-cadastro.component') },
  { path: 'usuario', loadComponent: () => import('./shared/menu-usuario/menu-usuario.component') },
  { path: 'viewPdf', loadComponent: () => import('./routes/view-pdf/view-pdf.component') },
  {
    path: features_membresia.carteirinhaVirtual.path,
    loadComponent: () => import('./routes/membresia/carteirinha/carteirinha.component'),
  },
  {
    path: '',
    component: LayoutLgComponent,
    canActivate: [PrefixGuard],
    runGuardsAndResolvers: 'always',
    children: [
      {
        path: '',
        component: LayoutSmallComponent,
        children: [
          { path: features_home.aovivo.path, loadComponent: () => import('./home/aovivo/aovivo.component') },
          {
            path: urlPrefix,
            component: TabsPageComponent,
            children: [
              { path: '', pathMatch: 'full', redirectTo: 'Home.Institucional' },
              ...telasDeTeste,
              { path: '', children: areas },
              { matcher: qualquerEndereco, loadComponent: () => import('./layout/iframe/iframe.component') },
            ],
          },
        ],
      },
      { path: '**', loadComponent: () => import('./shared/infra/telas/blank.component') },
    ],
  },
];
