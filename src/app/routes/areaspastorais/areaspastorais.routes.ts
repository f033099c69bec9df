import { Routes } from '@angular/router';
import { features_areaspastorais as features } from '@app/shared/infra/features/areaspastorais';

export default [{ path: features.pedidos.path, loadComponent: () => import('./pedidos.component') }] satisfies Routes;
