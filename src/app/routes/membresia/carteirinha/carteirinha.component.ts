import { Component, computed, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { SharedModule } from '../../../shared/shared.module';
import { CarteirinhaService, DadosCarteirinha } from './carteirinha.service';

@Component({
  selector: 'app-carteirinha',
  imports: [SharedModule],
  templateUrl: './carteirinha.component.html',
  styleUrl: './carteirinha.component.scss',
})
export class CarteirinhaComponent {
  protected readonly dadosCarteirinha = signal<DadosCarteirinha | null>(null);
  protected readonly validade = new Date(new Date().getFullYear(), 11, 31);
  protected readonly usuario = inject(AppContextService).usuarioDados;
  protected readonly getUrl = computed(() => this.upload.getUrlAssets(this.usuario.urlFoto));

  private readonly upload = inject(UploadService);
  private readonly nav = inject(NavController);

  constructor() {
    inject(CarteirinhaService)
      .obterDadosCarteirinha()
      .subscribe({
        next: (dados) => this.dadosCarteirinha.set(dados),
        error: () => undefined, // the card serves without them
      });
  }

  protected async dismiss(): Promise<void> {
    if (!(await this.nav.pop())) {
      await this.nav.navigateRoot('/home');
    }
  }
}
