import { Component, inject, input } from '@angular/core';
import { OrvDatePipe } from '@core/dates/orv-date.pipe';
import { OrvEnum } from '@core/enums/orv-enum';
import { SituacaoAlunoParticipanteEnum, SituacaoEventoParticipanteEnum } from '../entidades/inscricao';
import { SituacaoInscricaoPagamentoEnum } from '../entidades/situacao-inscricao-pagamento';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { InscricaoAnterior, PagamentoAnterior } from './inscricao.service';

const NA_SECRETARIA = 'Pagamento deve ser realizado na secretaria';

/** Who is enrolled already, and how their payments stand. */
@Component({
  selector: 'app-inscricao-anterior',
  imports: [OrvDatePipe],
  template: `
    @if (anterior().inscricoes?.length) {
      @for (pagamento of anterior().boletos; track $index) {
        <div class="linha">
          <div class="linha-texto">
            <div>Pagamento: {{ descricaoStatusPagamento(pagamento.pagamento) }}</div>
            <div>Data Inscrição: {{ pagamento.dataInscricao | orvDate }}</div>
            <div>Status: {{ descricaoStatusInscricao(pagamento.situacao) }}</div>
          </div>
          @if (pagamento.pagamento !== gratuito) {
            <button type="button" class="excluir" aria-label="Abrir boleto" (click)="abrirLinkBoleto(pagamento)">
              <i class="las la-2x la-file-invoice-dollar" aria-hidden="true"></i>
            </button>
          }
        </div>
      }
      @for (pessoa of anterior().inscricoes; track $index) {
        <div>{{ pessoa.nome }}</div>
      }
    }
  `,
})
export class InscricaoAnteriorComponent {
  readonly anterior = input.required<InscricaoAnterior>();
  readonly ehEvento = input.required<boolean>();

  protected readonly gratuito = SituacaoInscricaoPagamentoEnum.Gratuito;

  private readonly link = inject(LinkNavigationService);
  private readonly toast = inject(ToastService);

  protected descricaoStatusPagamento(status: number): string | undefined {
    return OrvEnum.getDescription(SituacaoInscricaoPagamentoEnum, status);
  }

  protected descricaoStatusInscricao(status: number): string | undefined {
    return OrvEnum.getDescription(
      this.ehEvento() ? SituacaoEventoParticipanteEnum : SituacaoAlunoParticipanteEnum,
      status,
    );
  }

  protected abrirLinkBoleto({ linkBoleto, pagamento, pagoSomenteNaSecretaria }: PagamentoAnterior): void {
    const pago = pagamento === SituacaoInscricaoPagamentoEnum.Pago;
    const naSecretaria = !!pagoSomenteNaSecretaria && !pago;
    if (!linkBoleto) {
      const porque = pago ? 'Este pagamento já foi feito.' : naSecretaria ? NA_SECRETARIA : '';
      void this.toast.showNotificationMessage(`Boleto não disponível para pagamento... ${porque}`.trim());
    } else if (naSecretaria) {
      void this.toast.showSuccessMessage(NA_SECRETARIA);
    } else {
      this.link.open(linkBoleto);
    }
  }
}
