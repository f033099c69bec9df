import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { features_home } from '@app/shared/infra/features/home';

/** The part of every address that belongs to the tabs page. */
export const urlPrefix = 'r';

const permitidos = [urlPrefix, features_home.aovivo.path];

/** The address below the tabs page, as the browser's history knows it; the few others stay as they are. */
export function comPrefixo(url: string): string {
  const semBarras = url.replace(/^\/+/, '');
  if (permitidos.some((inicio) => semBarras.startsWith(inicio))) {
    return url;
  }
  const temCaminho = /^[^?#]/.test(semBarras); // "/r/" is not "/r": it would miss the first page
  return `/${urlPrefix}${temCaminho ? '/' : ''}${semBarras}`;
}

/** Menus, notices and the portal name addresses without the prefix: it is put in front here. */
export const PrefixGuard: CanActivateFn = (_rota, { url }) => {
  const completa = comPrefixo(url);
  return completa === url || inject(Router).parseUrl(completa);
};
