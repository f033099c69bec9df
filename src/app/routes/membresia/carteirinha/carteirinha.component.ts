import { Component, computed, inject, signal } from '@angular/core';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { fecharTela } from '@app/shared/infra/navegacao/fechar-tela';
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

  protected readonly dismiss = fecharTela();

  private readonly upload = inject(UploadService);

  constructor() {
    inject(CarteirinhaService)
      .obterDadosCarteirinha()
      .subscribe({
        next: (dados) => this.dadosCarteirinha.set(dados),
        error: () => undefined, // the card serves without them
      });
  }
}
