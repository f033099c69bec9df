import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';

/**
 * For what only a signed-in person can do: `pedirLogin = pedirLogin();`, then `this.pedirLogin('Entre para reservar um
 * livro.')` leads to the sign-in and says why.
 */
export function pedirLogin(): (motivo: string) => void {
  const nav = inject(NavController);
  const toast = inject(ToastService);
  return (motivo) => {
    void nav.navigateRoot('/login');
    void toast.showNotificationMessage(motivo);
  };
}
