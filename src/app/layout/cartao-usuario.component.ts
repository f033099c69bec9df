import { Component, computed, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { AppContextService } from '@app/shared/infra/app-context.service';
import { UploadService } from '@app/shared/infra/upload.service';
import { AbrirMenuUsuarioService } from '@app/shared/menu-usuario/abrir-menu-usuario.service';

/** Who is signed in: the right side menu of the browser build. */
@Component({
  selector: 'app-cartao-usuario',
  imports: [ImagemPadraoDirective, IonButton],
  template: `
    <section class="menu-usuario" aria-label="Minha conta">
      <img loading="lazy" [src]="foto()" default="/assets/orvalia.png" alt="" />
      <h2>{{ usuario()?.nome ?? 'Anônimo' }}</h2>
      <p>{{ usuario()?.email ?? 'Anônimo' }}</p>
      <p>{{ usuario()?.codigo }}</p>
      <ion-button class="btn-outline-normal" size="small" expand="block" (click)="menuUsuario.abrir()">
        Perfil
      </ion-button>
    </section>
  `,
  styles: `
    section {
      padding: calc(24px + var(--ion-safe-area-top)) 16px 16px;
      text-align: center;
    }
    img {
      width: 96px;
      height: 96px;
      border-radius: 50%;
      object-fit: cover;
    }
    h2 {
      margin: 12px 0 4px;
      font-size: 1.0625rem;
      font-weight: 700;
      overflow-wrap: anywhere;
    }
    p {
      min-height: 1.2em;
      margin: 0 0 4px;
      font-size: 0.8125rem;
      overflow-wrap: anywhere;
    }
    ion-button {
      margin-top: 12px;
    }
  `,
})
export class CartaoUsuarioComponent {
  protected readonly menuUsuario = inject(AbrirMenuUsuarioService);
  private readonly contexto = inject(AppContextService);
  private readonly upload = inject(UploadService);

  protected readonly usuario = computed(() => (this.contexto.estaLogado ? this.contexto.usuarioDados : undefined));
  protected readonly foto = computed(() => this.upload.getUrlAssets(this.usuario()?.urlFoto));
}
