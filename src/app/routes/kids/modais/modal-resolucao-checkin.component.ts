import { booleanAttribute, Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { alertCircleOutline, checkmarkDoneCircleOutline } from 'ionicons/icons';
import { itensDaLista } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { comNumeros } from '@core/requests/respostas';
import { KidsRetornoCheckin } from '@app/shared/entidades/kids/kids-checkin';
import { KidsTipoProblema } from '../entidades/kids-tipo-problema';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { SharedModule } from '../../../shared/shared.module';

/** What a volunteer wants done again for one child. */
export interface ResolucaoCheckin {
  codPessoa: number;
  /** Null when no room was chosen, 0 for "NÃO INFORMADO". */
  codSala: number | null;
  processo: 'etiqueta' | 'checkin';
}

/** Explains what became of a child's check-in. A volunteer may choose among several rooms and try again. */
@Component({
  selector: 'app-modal-resolucao-checkin',
  imports: [IonIcon, SharedModule],
  templateUrl: './modal-resolucao-checkin.component.html',
  styles: `
    ion-icon {
      display: block;
      margin: 0 auto;
      font-size: 4em;
    }
    .alerta {
      color: var(--ion-color-danger);
    }
  `,
})
export class ModalResolucaoCheckinComponent {
  readonly dadosCheckin = input.required<KidsRetornoCheckin>();
  /** The child's name. */
  readonly nome = input.required<string>();
  /** For a guardian, who can only read the result. */
  readonly modoResponsavel = input(false, { transform: booleanAttribute });

  readonly fechar = fecharModal<ResolucaoCheckin>();

  protected readonly alertCircleOutline = alertCircleOutline;
  protected readonly checkmarkDoneCircleOutline = checkmarkDoneCircleOutline;
  protected readonly Problema = KidsTipoProblema;
  protected readonly orvFormGroup = new OrvFormGroup<{ codSalinha: number | null }>({ codSalinha: new InitControl() });
  protected readonly salinhasItens = computed(() => {
    const salas = this.dadosCheckin().multiplasSalas?.map((sala) => comNumeros(sala, 'codigo'));
    return itensDaLista(salas, 'codigo', 'descricao') ?? [];
  });

  protected fecharModalPor(processo: ResolucaoCheckin['processo']): void {
    const codSala = this.orvFormGroup.getFormValue().codSalinha ?? null;
    this.fechar({ codSala, codPessoa: this.dadosCheckin().codigo, processo });
  }
}
