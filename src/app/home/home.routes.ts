import { Routes } from '@angular/router';
import { features_home } from '@app/shared/infra/features/home';

const inicio = () => import('./home/home.component').then((m) => m.HomeComponent);
const lista = () => import('./lista/lista.component').then((m) => m.ListaComponent);
const convencao = { convencao: true };

export default [
  { path: features_home.path, loadComponent: inicio },
  { path: features_home.destaques.path, loadComponent: inicio },
  { path: features_home.homeUsuario.path, loadComponent: inicio, data: { menuUsuario: true } },
  { path: 'homeconvencao', loadComponent: inicio, data: convencao },
  {
    path: features_home.detalhe.path,
    loadComponent: () => import('./detalhe/detalhe.component').then((m) => m.DetalheComponent),
  },
  { path: features_home.lista.path, loadComponent: lista },
  { path: features_home.videos.path, loadComponent: lista, data: { categoria: 'videos' } },
  { path: 'homevideosconvencao', loadComponent: lista, data: { categoria: 'videos', ...convencao } },
  { path: features_home.audio.path, loadComponent: lista, data: { categoria: 'audios' } },
  { path: 'homeaudioconvencao', loadComponent: lista, data: { categoria: 'audios', ...convencao } },
  { path: features_home.noticias.path, loadComponent: lista, data: { categoria: 'noticias' } },
  { path: 'homenoticiasconvencao', loadComponent: lista, data: { categoria: 'noticias', ...convencao } },
] satisfies Routes;
