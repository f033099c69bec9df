import { Component, computed, inject, signal } from '@angular/core';
import { finalize } from 'rxjs';
import { itensDaLista } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../../shared/shared.module';
import { FamiliaService, PessoaEncontrada } from '../familia.service';
import { PesquisaPessoasComponent } from '../pesquisa-pessoas.component';

@Component({
  selector: 'app-modal-parentes',
  imports: [SharedModule, PesquisaPessoasComponent],
  templateUrl: './modal-parentes.component.html',
})
export class ModalParentesComponent {
  readonly fechar = fecharModal<{ atualizarLista: boolean }>();

  protected readonly parenteSelecionado = signal<PessoaEncontrada | undefined>(undefined);
  protected readonly parentescos = new ListaDaTela((sexo?: string) =>
    this.service.obterComboParentesco(this.codPessoa, sexo),
  );
  protected readonly parentescoItens = computed(() => itensDaLista(this.parentescos.valor, 'codigo', 'descricao'));
  protected readonly gravacao = new Gravacao();
  protected readonly orvFormGroup = new OrvFormGroup<{ codParentesco: number | null; isMoraJunto: boolean }>({
    codParentesco: new InitControl(),
    isMoraJunto: new InitControl(false),
  });

  private readonly service = inject(FamiliaService);
  private readonly toast = inject(ToastService);
  private readonly codPessoa = inject(AppContextService).usuarioDados.codigo;

  protected readonly buscarParente = (texto: string) => this.service.buscarParentes(this.codPessoa, texto);

  protected selecionarParente(parente: PessoaEncontrada): void {
    this.parenteSelecionado.set(parente);
    this.orvFormGroup.updateFormGroup({ codParentesco: null }); // the kinship was that of the person chosen before
    this.parentescos.ler(parente.sexo);
  }

  protected salvar(): void {
    const parente = this.parenteSelecionado();
    const { codParentesco, isMoraJunto } = this.orvFormGroup.getFormValue();
    if (!parente) {
      void this.toast.error('É obrigatório selecionar um parente.');
    } else if (!codParentesco) {
      void this.toast.error('É obrigatório selecionar o parentesco.');
    } else {
      const pedido = this.service.salvarParente(this.codPessoa, parente.codigo, codParentesco, isMoraJunto);
      // The modal closes after a failure too: the list behind it shows whether the relative was linked.
      this.gravacao
        .executar(pedido.pipe(finalize(() => this.closeModal(true))))
        .subscribe(() => void this.toast.showSuccessMessage(`${parente.nome} incluído com sucesso.`));
    }
  }

  protected closeModal(atualizarLista = false): void {
    this.fechar({ atualizarLista });
  }
}
