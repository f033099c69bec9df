import { Component, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { features_kids } from '@app/shared/infra/features/kids';
import { SharedModule } from '../../../shared/shared.module';
import { BuscaResponsavelComponent } from '../pecas/busca-responsavel.component';

/** A volunteer finds the guardian who collects children. */
@Component({
  selector: 'app-checkout-manual',
  imports: [BuscaResponsavelComponent, SharedModule],
  template: `
    <ion-content>
      <app-titulo>Selecionar responsável</app-titulo>
      <app-busca-responsavel placeholder="Digite sua pesquisa" [lista]="lista" />
    </ion-content>
  `,
})
export default class CheckoutManualComponent implements ViewWillEnter {
  private readonly busca = viewChild.required(BuscaResponsavelComponent);

  protected readonly lista = features_kids.voluntarioListaCheckoutManual.url;

  ionViewWillEnter(): void {
    this.busca().reler();
  }
}
