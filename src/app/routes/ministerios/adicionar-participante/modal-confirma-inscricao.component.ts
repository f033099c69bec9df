import { Component, computed, inject, input } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { ConfirmaInscricaoComponent } from '@app/shared/components/candidato/confirma-inscricao.component';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { SharedModule } from '../../../shared/shared.module';
import { NovoParticipanteMinisterio } from './adicionar-participante.service';

interface Escolhas {
  aguardandoAprovacao: boolean;
  isEnviar: boolean;
  notificarLiderPg: boolean;
}

interface RetornoConfirmaInscricao {
  btnConfirmarRetorno: boolean;
  enviarNotificacao: boolean;
  /** The service takes this and `aguardandoAprovacao` only for a new enrolment, not for a return. */
  notificarLiderPg: boolean;
  aguardandoAprovacao: boolean;
}

/** Shows who the person is, and asks how they are to come into the ministry. */
@Component({
  selector: 'app-modal-confirma-inscricao',
  imports: [ConfirmaInscricaoComponent, SharedModule],
  templateUrl: './modal-confirma-inscricao.component.html',
})
export class ModalConfirmaInscricaoComponent {
  readonly entidade = input.required<NovoParticipanteMinisterio>();
  readonly fechar = fecharModal<RetornoConfirmaInscricao>();

  protected readonly form = new OrvFormGroup<Escolhas>({
    aguardandoAprovacao: new InitControl(true),
    isEnviar: new InitControl(false),
    notificarLiderPg: new InitControl(false),
  });
  protected readonly frequencia = computed(() => faixaDeFrequencia(this.entidade().pgFrequencia));

  private readonly contexto = inject(AppContextService);

  protected get descPequenosGrupos(): string {
    return this.contexto.getTranslatedMenuTitle('descPequenosGrupos');
  }

  protected confirmar(btnConfirmarRetorno: boolean): void {
    const { isEnviar, notificarLiderPg, aguardandoAprovacao } = this.form.getFormValue();
    this.fechar({ btnConfirmarRetorno, enviarNotificacao: isEnviar, notificarLiderPg, aguardandoAprovacao });
  }
}

/** Describes an attendance in per cent. Undefined gives no text, while null counts as 0. */
function faixaDeFrequencia(frequencia: number | null | undefined): string {
  if (frequencia === undefined) {
    return '';
  }
  const valor = frequencia ?? 0;
  if (valor <= 0) {
    return 'Sem Frequência Registrada';
  }
  return `${valor} PARTICIPANTE ${valor >= 80 ? 'ASSÍDUO' : valor > 50 ? 'REGULAR' : 'OCASIONAL'}`;
}
