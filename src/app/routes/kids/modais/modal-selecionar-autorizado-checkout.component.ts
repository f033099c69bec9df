import { Component, inject, input } from '@angular/core';
import { KidsPessoaAutorizada } from '../entidades/kids-crianca';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';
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

  private readonly dialogo = inject(DialogoService);

  /** After "Não" another one can be chosen, without reading the child's card again. */
  protected async escolher(pessoa: KidsPessoaAutorizada): Promise<void> {
    const nome = this.crianca();
    const crianca = nome ? { negrito: nome } : 'a criança';
    if (await this.dialogo.confirmar(['Entregar ', crianca, ' a ', { negrito: pessoa.nome }, '?'])) {
      this.fechar({ autorizadoSelecionado: pessoa });
    }
  }
}
