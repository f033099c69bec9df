import { Component, input } from '@angular/core';
import { KidsPessoaAutorizada } from '@app/shared/entidades/kids/kids-crianca';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';

/** Who of those who may collect a child is doing it. */
@Component({
  selector: 'app-modal-selecionar-autorizado-checkout',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Responsável" (fechar)="fechar()" />
    <ion-content>
      <div class="tela">
        @for (pessoa of autorizados(); track pessoa.codigo) {
          <button type="button" class="linha" (click)="fechar({ autorizadoSelecionado: pessoa })">
            <app-avatar [imgUrl]="pessoa.urlFoto" />
            <span class="linha-texto">
              <strong>{{ pessoa.nome }}</strong>
              <small>{{ pessoa.descParentesco }}</small>
            </span>
            <i class="las la-sign-out-alt la-2x" aria-hidden="true"></i>
          </button>
        }
        <app-situacao [de]="{ vazia: !autorizados().length }">Ninguém tem autorização.</app-situacao>
      </div>
    </ion-content>
  `,
})
export class ModalSelecionarAutorizadoCheckoutComponent {
  readonly autorizados = input.required<KidsPessoaAutorizada[]>();

  readonly fechar = fecharModal<{ autorizadoSelecionado: KidsPessoaAutorizada }>();
}
