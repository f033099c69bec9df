import { Routes } from '@angular/router';
import { features_discipulado as features } from '@app/shared/infra/features/discipulado';

export default [{ path: features.meus.path, loadComponent: () => import('./discipulados.component') }] satisfies Routes;
