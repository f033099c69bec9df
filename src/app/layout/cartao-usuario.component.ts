import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonButton } from '@ionic/angular/ion-button';
import { IonRouterLinkWithHref } from '@ionic/angular/ion-router-link';
import { ImagemPadraoDirective } from '@app/shared/directives/imagem-padrao.directive';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { features_membresia } from '@app/shared/infra/features/membresia';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { AbrirMenuUsuarioService } from '@app/shared/menu-usuario/abrir-menu-usuario.service';
import { fecharMenu } from './fechar-menu';

/** Who is signed in: the right side menu of the browser build. */
@Component({
  selector: 'app-cartao-usuario',
  imports: [ImagemPadraoDirective, IonButton, IonRouterLinkWithHref, RouterLink],
  template: `
    <section class="menu-usuario">
      <div class="foto">
        <img loading="lazy" [src]="foto()" default="/assets/orvalia.png" alt="" />
        @if (usuario()) {
          <a aria-label="Alterar foto" [routerLink]="urlAlterarFoto" routerDirection="forward" (click)="fechar()">
            <i class="las la-camera" aria-hidden="true"></i>
          </a>
        }
      </div>
      <h2>{{ usuario()?.nome ?? 'Anônimo' }}</h2>
      <p>{{ usuario()?.email ?? 'Anônimo' }}</p>
      <p>{{ usuario()?.codigo }}</p>
      <ion-button class="btn-outline-normal" size="small" expand="block" (click)="paginaUsuario()">Perfil</ion-button>
    </section>
  `,
  styleUrl: './cartao-usuario.component.scss',
})
export class CartaoUsuarioComponent {
  private readonly contexto = inject(AppContextService);
  private readonly fecharMenu = fecharMenu();
  private readonly menuUsuario = inject(AbrirMenuUsuarioService);
  private readonly upload = inject(UploadService);

  protected readonly urlAlterarFoto = features_membresia.perfil.alterarFoto.url;
  protected readonly usuario = computed(() => (this.contexto.estaLogado ? this.contexto.usuarioDados : undefined));
  protected readonly foto = computed(() => this.upload.getUrlAssets(this.usuario()?.urlFoto));

  protected paginaUsuario(): void {
    this.fechar(); // or it would lie over the page that is chosen in the menu
    void this.menuUsuario.abrir();
  }

  protected fechar(): void {
    void this.fecharMenu('rightMenu');
  }
}
