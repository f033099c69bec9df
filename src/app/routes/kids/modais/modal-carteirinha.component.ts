import { Component, inject, input } from '@angular/core';
import { CartaoQrComponent } from '@app/shared/components/cartao-qr/cartao-qr.component';
import { KidsCrianca } from '../entidades/kids-crianca';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { nomeDoModal } from '@app/shared/infra/dialogos/nome-do-modal';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';

/** The child's card. Volunteers read its QR code when the child is collected. */
@Component({
  selector: 'app-modal-carteirinha',
  imports: [CartaoQrComponent],
  template: `
    <app-cartao-qr
      [codigo]="(crianca().numeroControle || crianca().codigo).toString()"
      [nome]="crianca().nome"
      [urlFoto]="crianca().foto"
      [nomeIgreja]="usuario.nomeIgreja"
      [arrolamento]="crianca().descKids"
      (fechar)="fechar()"
    />
  `,
})
export class ModalCarteirinhaComponent {
  readonly crianca = input.required<KidsCrianca>();

  readonly fechar = fecharModal();

  protected readonly usuario = inject(AppContextService).usuarioDados;

  constructor() {
    nomeDoModal(() => `Carteirinha de ${this.crianca().nome}`);
  }
}
