import { Component, inject } from '@angular/core';
import { AcoesDoArquivoService } from '@app/shared/infra/arquivos/acoes-do-arquivo.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { KidsService } from '../kids.service';

/** The files that the rooms offer to families. */
@Component({
  selector: 'app-material',
  imports: [SharedModule],
  template: `
    <ion-content>
      <app-titulo>Material Disponível</app-titulo>
      <div class="tela">
        @for (material of materiais.itens; track material) {
          <button type="button" class="linha" (click)="arquivos.mostrar(material.url)">
            <span class="linha-texto lado-a-lado">
              <span>
                <small class="linha-titulo">{{ material.sala }}</small>
                {{ material.descricao }}
              </span>
              <small class="curto">{{ material.data | orvDate }}</small>
            </span>
            <i class="las la-ellipsis-v la-md" aria-hidden="true"></i>
          </button>
        }
        <app-situacao [de]="materiais">Não existem materiais disponíveis.</app-situacao>
      </div>
    </ion-content>
  `,
})
export default class MaterialComponent {
  private readonly kids = inject(KidsService);

  protected readonly arquivos = inject(AcoesDoArquivoService);
  protected readonly materiais = new ListaDaTela(() => this.kids.obterKidsMaterial());

  constructor() {
    this.materiais.ler();
  }
}
