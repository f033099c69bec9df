import { Component, inject, input } from '@angular/core';
import { AcoesDoArquivoService } from '@app/shared/infra/arquivos/acoes-do-arquivo.service';
import { AvatarComponent } from '../avatar/avatar.component';

export interface MaterialPublicado {
  descricao: string;
  resumo?: string | null;
  urlThumbnail?: string | null;
  /** The path of the file. */
  arquivo?: string | null;
}

/** A document that the church publishes for its groups; a tap asks how to open it. */
@Component({
  selector: 'app-cartao-material',
  imports: [AvatarComponent],
  template: `
    @let item = material();
    <button type="button" class="linha" (click)="arquivos.mostrar(item.arquivo)">
      <app-avatar [imgUrl]="item.urlThumbnail" />
      <span class="linha-texto">
        <span class="linha-titulo">{{ item.descricao }}</span>
        <small>{{ item.resumo }}</small>
      </span>
      <i class="las la-ellipsis-v acoes" aria-hidden="true"></i>
    </button>
  `,
})
export class CartaoMaterialComponent {
  readonly material = input.required<MaterialPublicado>();
  protected readonly arquivos = inject(AcoesDoArquivoService);
}
