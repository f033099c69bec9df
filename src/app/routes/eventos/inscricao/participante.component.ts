import { CurrencyPipe } from '@angular/common';
import { Component, input, linkedSignal, output } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { SharedModule } from '../../../shared/shared.module';
import { OpcaoInscricao } from '../ofertas/registros';
import { ParticipanteInscricao, PessoaParaInscricao } from './registros';

/** Somebody who is being enrolled, or who only pays. */
@Component({
  selector: 'app-participante',
  imports: [CurrencyPipe, IonInput, IonSelect, IonSelectOption, SharedModule],
  templateUrl: './participante.component.html',
})
export class ParticipanteComponent {
  readonly participante = input.required<ParticipanteInscricao>();
  readonly opcoes = input.required<OpcaoInscricao[]>();
  readonly permiteAcompanhante = input(false);
  /** Resolves once the service has looked at the coupon. */
  readonly validarCupom = input.required<(participante: ParticipanteInscricao, cupom: string) => Promise<boolean>>();
  readonly escolher = output<number>();
  readonly acompanhar = output<void>();
  /** A companion, or the participant. */
  readonly excluir = output<PessoaParaInscricao | undefined>();

  protected readonly opcoesDaLista = { header: 'Inscrições' };
  /** What is typed; a refused text gives way to the one that holds. */
  protected readonly cupom = linkedSignal(() => this.participante().cupom);

  protected async conferirCupom(): Promise<void> {
    const cupom = this.cupom().trim();
    if ((cupom || this.participante().cupom) && !(await this.validarCupom()(this.participante(), cupom))) {
      this.cupom.set(this.participante().cupom);
    }
  }
}
