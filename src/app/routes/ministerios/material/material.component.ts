import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AcoesDoArquivoService } from '@app/shared/infra/arquivos/acoes-do-arquivo.service';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoMinisterioComponent } from '../cabecalho-ministerio.component';
import { ListaDoMinisterio } from '../lista-do-ministerio';
import { MaterialService } from './material.service';

/** The documents that the church published for the ministry. */
@Component({
  selector: 'app-material',
  imports: [CabecalhoMinisterioComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-ministerio tela="MATERIAL" [ministerio]="materiais.min" />
      <div class="tela">
        @for (material of materiais.itens; track $index) {
          <button type="button" class="linha" (click)="arquivos.mostrar(material.arquivo)">
            <app-avatar [imgUrl]="material.urlThumbnail" />
            <span class="linha-texto">
              <span class="linha-titulo">{{ material.descricao }}</span>
              <small>{{ material.resumo }}</small>
            </span>
            <i class="las la-ellipsis-v acoes" aria-hidden="true"></i>
          </button>
        }
        <app-situacao [de]="materiais">Não existem materiais cadastrados para exibição.</app-situacao>
      </div>
    </ion-content>
  `,
})
export class MaterialComponent implements ViewWillEnter {
  private readonly service = inject(MaterialService);

  protected readonly arquivos = inject(AcoesDoArquivoService);
  protected readonly materiais = new ListaDoMinisterio(({ codMinisterio, lider }) =>
    this.service.obterMaterialMinisterio(codMinisterio, !!lider),
  );

  ionViewWillEnter(): void {
    this.materiais.entrar();
  }
}
