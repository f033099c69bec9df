import { inject, Injectable } from '@angular/core';
import { DialogoService } from '../infra/dialogos/dialogo.service';

/** Opens the user menu over the page; its script is loaded at the first opening. */
@Injectable({ providedIn: 'root' })
export class AbrirMenuUsuarioService {
  private readonly dialogo = inject(DialogoService);

  async abrir(): Promise<void> {
    const { default: MenuUsuarioComponent } = await import('./menu-usuario.component');
    await this.dialogo.modal(MenuUsuarioComponent);
  }
}
