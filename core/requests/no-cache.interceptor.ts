import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Observable } from 'rxjs';
import { ehEndpoint } from './endereco';

/**
 * Keeps answers of the service out of every cache. Outside addresses are left alone: an unexpected
 * header would make their cross-origin check fail in a browser.
 */
@Injectable()
export class NoCacheInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!ehEndpoint(request.url)) {
      return next.handle(request);
    }
    // The phone's own transport ignores `cache`, but it has no cross-origin check that this header could fail.
    const setHeaders: Record<string, string> = Capacitor.isNativePlatform() ? { 'Cache-Control': 'no-cache' } : {};
    return next.handle(request.clone({ cache: 'no-store', setHeaders }));
  }
}
