import { Route, Routes, UrlMatcher, UrlSegment } from '@angular/router';
import { features_home } from './shared/infra/features/home';
import { features_membresia } from './shared/infra/features/membresia';
import { PrefixGuard, urlPrefix } from './shared/infra/prefix.guard';
import { rotasDeTeste } from './rotas-de-teste';

/** The areas below the tabs page, in the order in which their routes are tried. */
const areas: Route['loadChildren'][] = [
  () => import('./routes/membresia/membresia.routes'),
  () => import('./routes/igrejas/igrejas.routes'),
  () => import('./routes/ensino/ensino.routes'),
  () => import('./routes/eventos/eventos.routes'),
  () => import('./routes/discipulados/discipulados.routes'),
  () => import('./routes/biblioteca/biblioteca.routes'),
  () => import('./home/home.routes'),
  () => import('./routes/areaspastorais/areaspastorais.routes'),
  () => import('./routes/gestao/gestao.routes'),
  () => import('./routes/pequenosgrupos/pequenosgrupos.routes'),
  () => import('./routes/comunicacoes/comunicacoes.routes'),
  () => import('./routes/financeiro/financeiro.routes'),
  () => import('./routes/kids/kids.routes'),
  () => import('./routes/ministerios/ministerios.routes'),
  () => import('./routes/visita/visita.routes'),
  () => import('./routes/assembleia/assembleia.routes'),
];

/** As "**", but with the address as a parameter: the framework keeps one page for equal parameters. */
const qualquerEndereco: UrlMatcher = (consumed) => ({
  consumed,
  posParams: { endereco: new UrlSegment(consumed.join('/'), {}) },
});

export const routes: Routes = [
  ...rotasDeTeste,
  { path: 'login', loadComponent: () => import('./routes/login/login.component').then((m) => m.LoginComponent) },
  {
    path: 'loadFailure',
    loadComponent: () => import('./shared/infra/telas/load-failure.component').then((m) => m.LoadFailureComponent),
  },
  { path: 'ajuda', loadComponent: () => import('./routes/ajuda/ajuda.component').then((m) => m.AjudaComponent) },
  {
    path: 'novoCadastro',
    loadComponent: () => import('./routes/novo-cadastro/novo-cadastro.component').then((m) => m.NovoCadastroComponent),
  },
  {
    path: 'usuario',
    loadComponent: () => import('./shared/menu-usuario/menu-usuario.component').then((m) => m.MenuUsuarioComponent),
  },
  {
    path: 'viewPdf',
    loadComponent: () => import('./routes/view-pdf/view-pdf.component').then((m) => m.ViewPdfComponent),
  },
  {
    path: features_membresia.carteirinhaVirtual.path,
    loadComponent: () =>
      import('./routes/membresia/carteirinha/carteirinha.component').then((m) => m.CarteirinhaComponent),
  },
  {
    path: '',
    loadComponent: () => import('./layout/layout-lg.component').then((m) => m.LayoutLgComponent),
    canActivate: [PrefixGuard],
    runGuardsAndResolvers: 'always',
    children: [
      {
        path: '',
        loadComponent: () => import('./layout/layout-small.component').then((m) => m.LayoutSmallComponent),
        children: [
          {
            path: features_home.aovivo.path,
            loadComponent: () => import('./home/aovivo/aovivo.component').then((m) => m.AovivoComponent),
          },
          {
            path: urlPrefix,
            loadComponent: () => import('./layout/tabs-page.component').then((m) => m.TabsPageComponent),
            children: [
              { path: '', pathMatch: 'full', redirectTo: 'Home.Institucional' },
              ...areas.map((loadChildren) => ({ path: '', loadChildren })),
              {
                matcher: qualquerEndereco,
                loadComponent: () => import('./layout/iframe/iframe.component').then((m) => m.IFrameComponent),
              },
            ],
          },
        ],
      },
      {
        path: '**',
        loadComponent: () => import('./shared/infra/telas/blank.component').then((m) => m.BlankComponent),
      },
    ],
  },
];
