import { Routes } from '@angular/router';
import { features_home } from '@app/shared/infra/features/home';
import { FICA } from '@app/shared/infra/navegacao/paginas.component';
import { HomeComponent } from './home/home.component';

const lista = () => import('./lista/lista.component');
const convencao = { convencao: true };

export default [
  { path: features_home.path, component: HomeComponent, data: FICA },
  { path: features_home.destaques.path, component: HomeComponent, data: FICA },
  { path: features_home.homeUsuario.path, component: HomeComponent, data: { ...FICA, menuUsuario: true } },
  { path: 'homeconvencao', component: HomeComponent, data: { ...FICA, ...convencao } },
  { path: features_home.detalhe.path, loadComponent: () => import('./detalhe/detalhe.component') },
  { path: features_home.lista.path, loadComponent: lista },
  { path: features_home.videos.path, loadComponent: lista, data: { categoria: 'videos' } },
  { path: 'homevideosconvencao', loadComponent: lista, data: { categoria: 'videos', ...convencao } },
  { path: features_home.audio.path, loadComponent: lista, data: { categoria: 'audios' } },
  { path: 'homeaudioconvencao', loadComponent: lista, data: { categoria: 'audios', ...convencao } },
  { path: features_home.noticias.path, loadComponent: lista, data: { categoria: 'noticias' } },
  { path: 'homenoticiasconvencao', loadComponent: lista, data: { categoria: 'noticias', ...convencao } },
] satisfies Routes;
