import { Component, inject } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { SharedModule } from '../../../shared/shared.module';

@Component({
  selector: 'app-modal-sobre-reserva',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Reserva" (fechar)="fechar()" />
    <ion-content>
      <div class="tela" [innerHTML]="contexto.configuracoesPortal?.textoReservaVagas ?? '' | safeHtml"></div>
    </ion-content>
  `,
})
export class ModalSobreReservaComponent {
  readonly fechar = fecharModal();

  protected readonly contexto = inject(AppContextService);
}

/** The button that opens the church's text about reservations, at the top of the screens that make them. */
@Component({
  selector: 'app-header-presenca-culto',
  imports: [SharedModule],
  template: `
    <ion-button expand="block" (click)="abrirModalSobreReserva()">
      <i class="las la-info-circle la-md mr-2" aria-hidden="true"></i>Sobre a reserva
    </ion-button>
  `,
  styles: `
    :host {
      display: block;
      max-width: var(--largura-tela);
      margin: 0 auto;
      padding: 0 var(--espaco);
    }
  `,
})
export class HeaderPresencaCultoComponent {
  private readonly dialogo = inject(DialogoService);

  abrirModalSobreReserva(): void {
    void this.dialogo.modal(ModalSobreReservaComponent, {}, 'meia');
  }
}
