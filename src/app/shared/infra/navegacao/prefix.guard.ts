import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { features_home } from '@app/shared/infra/features/home';

/** The first part of every address below the tabs page, such as "/r/home". */
export const urlPrefix = 'r';

const permitidos = [urlPrefix, features_home.aovivo.path];

/** Puts the prefix in front of an address: "/home" gives "/r/home". The live broadcast has none, and stays as it is. */
export function comPrefixo(url: string): string {
  const semBarras = url.replace(/^\/+/, '');
  if (permitidos.some((inicio) => semBarras.startsWith(inicio))) {
    return url;
  }
  const temCaminho = /^[^?#]/.test(semBarras); // the first page is found at "/r", not at "/r/"
  return `/${urlPrefix}${temCaminho ? '/' : ''}${semBarras}`;
}

/** Menus, notices and the portal name addresses without the prefix: it is put in front here. */
export const PrefixGuard: CanActivateFn = (_rota, { url }) => {
  const completa = comPrefixo(url);
  return completa === url || inject(Router).parseUrl(completa);
};
