import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

export interface AvisoPush {
  titulo: string;
  texto: string;
}

/** The phone's push-notification client; where there is none, every call does nothing. */
@Injectable({ providedIn: 'root' })
export class PushService {
  async iniciar(pushId: string): Promise<void> {
    await (await this.cliente())?.initialize(pushId);
  }

  async registrar(): Promise<void> {
    await (await this.cliente())?.Notifications.requestPermission();
  }

  async assinar(ativo: boolean): Promise<void> {
    const assinatura = (await this.cliente())?.User.pushSubscription;
    await (ativo ? assinatura?.optIn() : assinatura?.optOut());
  }

  async apagarTags(chaves: string[]): Promise<void> {
    await (await this.cliente())?.User.removeTags(chaves);
  }

  async enviarTags(tags: Record<string, string>): Promise<void> {
    await (await this.cliente())?.User.addTags(tags);
  }

  /** Tells of notices that the person opened, the one that started the application included. */
  async aoAbrir(abrir: (dados: { rota?: string }) => void): Promise<void> {
    (await this.cliente())?.Notifications.addEventListener('click', ({ notification }) =>
      abrir((notification.additionalData ?? {}) as { rota?: string }),
    );
  }

  /** Tells of notices that arrive while the application is in front. The phone itself shows those for which `mostrar` is false. */
  async aoReceber(mostrar: (aviso: AvisoPush) => boolean): Promise<void> {
    (await this.cliente())?.Notifications.addEventListener('foregroundWillDisplay', (evento) => {
      const { title = '', body } = evento.getNotification();
      if (mostrar({ titulo: title, texto: body })) {
        evento.preventDefault();
      }
    });
  }

  private async cliente() {
    return Capacitor.isNativePlatform() ? (await import('@onesignal/capacitor-plugin')).default : undefined;
  }
}
