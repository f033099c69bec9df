import { Component, input } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';

/** A ministry that looks for people. */
export interface MinisterioAberto {
  codMinisterio: number;
  descMinisterio: string;
  linkImagem?: string | null;
  nomeLider?: string | null;
  descNivelSuperior?: string | null;
  /** What it is about, as HTML. */
  informacao?: string | null;
}

@Component({
  selector: 'app-modal-informacoes',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Informações" (fechar)="fechar()" />
    <ion-content>
      <div class="tela" [innerHTML]="dados().informacao | safeHtml"></div>
    </ion-content>
    <ion-footer class="ion-no-border">
      <div class="tela">
        <ion-button expand="block" (click)="fechar()">
          <i class="las la-times la-md mr-2" aria-hidden="true"></i>Fechar
        </ion-button>
      </div>
    </ion-footer>
  `,
})
export class ModalInformacoesComponent {
  readonly dados = input.required<MinisterioAberto>();
  readonly fechar = fecharModal();
}
