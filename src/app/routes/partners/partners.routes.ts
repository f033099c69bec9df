import { Routes } from '@angular/router';
import { features_fornecedor as features } from '@app/shared/infra/features/fornecedor';

export default [
  { path: features.listaFornecedores.path, loadComponent: () => import('./fornecedores.component') },
] satisfies Routes;
