import { Component, input } from '@angular/core';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';
import { PessoaProxima } from './pessoas-proximas.service';

/** Asks whom to show when several people live at the same position of the map. */
@Component({
  selector: 'app-modal-multiplas-pessoas',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Mais de 1 pessoa no mesmo endereço." (fechar)="fechar()" />
    <ion-content>
      <div class="tela">
        <p>Visualizar mais informações de qual pessoa?</p>
        @for (pessoa of pessoas(); track $index) {
          <button type="button" class="linha linha-titulo" (click)="fechar(pessoa)">{{ pessoa.nome }}</button>
        }
      </div>
    </ion-content>
  `,
})
export class ModalMultiplasPessoasComponent {
  readonly pessoas = input.required<PessoaProxima[]>();
  readonly fechar = fecharModal<PessoaProxima>();
}
