import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { features_home } from '@app/shared/infra/features/home';

/** The part of every address that belongs to the tabs page. */
export const urlPrefix = 'r';

const permitidos = [urlPrefix, features_home.aovivo.path];

/** Menus, notices and the portal name addresses without the prefix: it is put in front here. */
export const PrefixGuard: CanActivateFn = (_rota, { url }) => {
  const semBarras = url.replace(/^\/+/, '');
  if (permitidos.some((inicio) => semBarras.startsWith(inicio))) {
    return true;
  }
  const temCaminho = /^[^?#]/.test(semBarras); // "/r/" is not "/r": it would miss the first page
  return inject(Router).parseUrl(`/${urlPrefix}${temCaminho ? '/' : ''}${semBarras}`);
};
