import { HttpInterceptorFn } from '@angular/common/http';
import { Capacitor } from '@capacitor/core';
import { ehEndpoint } from './endereco';

/**
 * Keeps answers of the service out of every cache. Outside addresses are left alone: an unexpected
 * header would make their cross-origin check fail in a browser.
 */
export const NoCacheInterceptor: HttpInterceptorFn = (request, next) => {
  if (!ehEndpoint(request.url)) {
    return next(request);
  }
  // The phone's own transport ignores `cache`, but it has no cross-origin check that this header could fail.
  const setHeaders: Record<string, string> = Capacitor.isNativePlatform() ? { 'Cache-Control': 'no-cache' } : {};
  return next(request.clone({ cache: 'no-store', setHeaders }));
};
