import { Component, inject, input } from '@angular/core';
import { KidsPessoaAutorizada } from '../entidades/kids-crianca';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';
import { CheckoutKidsService } from '../checkout-kids.service';
import { AutorizadoComponent } from '../pecas/autorizado.component';

/** Asks which of the people who may collect a child is collecting it. */
@Component({
  selector: 'app-modal-selecionar-autorizado-checkout',
  imports: [AutorizadoComponent, SharedModule],
  template: `
    <app-cabecalho-modal titulo="Responsável" [de]="crianca() && 'por ' + crianca()" (fechar)="fechar()" />
    <ion-content>
      <div class="tela">
        @for (pessoa of autorizados(); track pessoa.codigo) {
          <app-autorizado [pessoa]="pessoa" (escolher)="escolher(pessoa)" />
        }
        <app-situacao [de]="{ vazia: !autorizados().length }">Ninguém tem autorização.</app-situacao>
      </div>
    </ion-content>
  `,
})
export class ModalSelecionarAutorizadoCheckoutComponent {
  readonly autorizados = input.required<KidsPessoaAutorizada[]>();
  /** The child's name, if it is known. */
  readonly crianca = input<string>();

  readonly fechar = fecharModal<{ autorizadoSelecionado: KidsPessoaAutorizada }>();

  private readonly checkout = inject(CheckoutKidsService);

  /** After "Não" another one can be chosen, without reading the child's card again. */
  protected async escolher(pessoa: KidsPessoaAutorizada): Promise<void> {
    if (await this.checkout.confirmar(this.crianca(), pessoa)) {
      this.fechar({ autorizadoSelecionado: pessoa });
    }
  }
}
