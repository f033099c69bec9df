import { InjectionToken } from '@angular/core';
import { Usuario } from './usuario';

/** What the core library needs of the application's context. */
export interface OrvAppContext {
  readonly usuarioDados: Usuario;
  readonly production: boolean;
  readonly isApp: boolean;
  gerarUsuario(token?: string, devMode?: boolean): Usuario;
}

export const ORV_APP_CONTEXT = new InjectionToken<OrvAppContext>('ORV_APP_CONTEXT');

export interface OrvMessageService {
  showSuccessMessage(message: string): Promise<void>;
  showNotificationMessage(message: string): Promise<void>;
  error(message: string, title?: string): Promise<void>;
}

export const ORV_DEFAULT_MESSAGE_SERVICE = new InjectionToken<OrvMessageService>('ORV_DEFAULT_MESSAGE_SERVICE');
