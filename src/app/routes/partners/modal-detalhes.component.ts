import { Component, computed, inject, input } from '@angular/core';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../shared/shared.module';
import { FornecedorParceiro } from './fornecedores.service';

@Component({
  selector: 'app-modal-detalhes',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal semBotao [titulo]="fornecedor().nome" />
    <ion-content>
      @if (foto(); as foto) {
        <img alt="" default="/assets/orvalia.png" [src]="foto" />
      }
      <div class="tela" [innerHTML]="fornecedor().observacao | safeHtml"></div>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" (click)="closeModal()">Fechar</ion-button>
    </ion-footer>
  `,
  styles: `
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class ModalDetalhesComponent {
  readonly fornecedor = input.required<FornecedorParceiro>();
  readonly fechar = fecharModal();

  protected readonly foto = computed(() => this.upload.getUrlAssets(this.fornecedor().urlFoto));
  private readonly upload = inject(UploadService);

  protected closeModal(): void {
    this.fechar();
  }
}
