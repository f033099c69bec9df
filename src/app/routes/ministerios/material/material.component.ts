import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { CartaoMaterialComponent } from '@app/shared/components/cartao-material/cartao-material.component';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoMinisterioComponent } from '../cabecalho-ministerio.component';
import { ListaDoMinisterio } from '../lista-do-ministerio';
import { MaterialService } from './material.service';

/** The documents that the church published for the ministry. */
@Component({
  selector: 'app-material',
  imports: [CabecalhoMinisterioComponent, CartaoMaterialComponent, SharedModule],
  template: `
    <ion-content>
      <app-cabecalho-ministerio tela="MATERIAL" [ministerio]="materiais.min" />
      <div class="tela">
        @for (material of materiais.itens; track $index) {
          <app-cartao-material [material]="material" />
        }
        <app-situacao [de]="materiais">Não existem materiais cadastrados para exibição.</app-situacao>
      </div>
    </ion-content>
  `,
})
export default class MaterialComponent implements ViewWillEnter {
  private readonly service = inject(MaterialService);

  protected readonly materiais = new ListaDoMinisterio(({ codMinisterio, lider }) =>
    this.service.obterMaterialMinisterio(codMinisterio, !!lider),
  );

  ionViewWillEnter(): void {
    this.materiais.ler();
  }
}
