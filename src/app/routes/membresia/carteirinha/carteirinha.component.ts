import { Component, inject, signal } from '@angular/core';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { CartaoQrComponent } from '@app/shared/components/cartao-qr/cartao-qr.component';
import { fecharTela } from '@app/shared/infra/navegacao/fechar-tela';
import { SharedModule } from '../../../shared/shared.module';
import { CarteirinhaService, DadosCarteirinha } from './carteirinha.service';

@Component({
  selector: 'app-carteirinha',
  imports: [CartaoQrComponent, SharedModule],
  templateUrl: './carteirinha.component.html',
  styles: `
    p {
      margin: 2px 0;
    }
    .validade {
      color: #b3261e;
      font-size: var(--texto-p);
    }
  `,
})
export default class CarteirinhaComponent {
  protected readonly dadosCarteirinha = signal<DadosCarteirinha | null>(null);
  protected readonly validade = new Date(new Date().getFullYear(), 11, 31);
  protected readonly usuario = inject(AppContextService).usuarioDados;

  protected readonly dismiss = fecharTela();

  constructor() {
    inject(CarteirinhaService)
      .obterDadosCarteirinha()
      .subscribe({
        next: (dados) => this.dadosCarteirinha.set(dados),
        error: () => undefined, // the card is useful without these details
      });
  }
}
