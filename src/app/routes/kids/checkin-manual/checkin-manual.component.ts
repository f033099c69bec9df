import { Component, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { features_kids } from '@app/shared/infra/features/kids';
import { SharedModule } from '../../../shared/shared.module';
import { BuscaResponsavelComponent } from '../pecas/busca-responsavel.component';

/** A volunteer finds the guardian whose children are to be checked in. */
@Component({
  selector: 'app-checkin-manual',
  imports: [BuscaResponsavelComponent, SharedModule],
  template: `
    <ion-content>
      <app-titulo />
      <app-busca-responsavel placeholder="Pesquisar responsável" [lista]="lista" />
    </ion-content>
  `,
})
export default class CheckinManualComponent implements ViewWillEnter {
  private readonly busca = viewChild.required(BuscaResponsavelComponent);

  protected readonly lista = features_kids.voluntarioListaCheckinManual.url;

  ionViewWillEnter(): void {
    this.busca().reler();
  }
}
