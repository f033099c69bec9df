import { Component, inject, signal } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { AcoesDoArquivoService } from '@app/shared/infra/arquivos/acoes-do-arquivo.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { LeituraDaTela } from '@app/shared/leitura/leitura-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { MinisteriosService } from '../ministerios.service';

/** The contract of the volunteers, which has to be read, accepted and signed, in this order. */
@Component({
  selector: 'app-modal-assinar-contrato',
  imports: [SharedModule],
  templateUrl: './modal-assinar-contrato.component.html',
})
export class ModalAssinarContratoComponent {
  readonly fechar = fecharModal<{ atualizarPagina: boolean }>();

  protected readonly leuContrato = signal(false);
  protected readonly aceitoContrato = signal(false);
  protected readonly gravacao = new Gravacao();

  private readonly arquivo = inject(AcoesDoArquivoService);
  private readonly service = inject(MinisteriosService);
  private readonly toast = inject(ToastService);
  protected readonly contrato = new LeituraDaTela(() => this.service.buscarContratoValido());

  constructor() {
    this.contrato.ler();
  }

  /** A person who opens these actions counts as having read the contract. */
  protected mostrarAcoes(): void {
    this.leuContrato.set(true);
    this.arquivo.mostrar(this.contrato.valor?.nomeInternoDocumento);
  }

  /** The switch turns itself off again as long as the contract was not read. */
  protected aceitar(aceito: boolean): void {
    if (this.leuContrato()) {
      this.aceitoContrato.set(aceito);
    } else {
      void this.toast.showNotificationMessage('É necessário ler o contrato primeiro.');
    }
  }

  protected salvarContrato(): void {
    const { nomeDocumento = '', nomeInternoDocumento, validade } = this.contrato.valor ?? {};
    if (!nomeInternoDocumento) {
      return;
    }
    const assinatura$ = this.service.salvarAssinaturaContrato({
      descricao: 'CONTRATO DE VOLUNTARIADO',
      nomeDocumento,
      nomeInternoDocumento,
      contratoVoluntariado: true,
      validade,
    });
    this.gravacao.executar(assinatura$).subscribe(() => {
      void this.toast.showSuccessMessage('Contrato Assinado com sucesso.');
      this.fechar({ atualizarPagina: true });
    });
  }
}
