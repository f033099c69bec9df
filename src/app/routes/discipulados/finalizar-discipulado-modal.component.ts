import { Component, computed, inject, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { itensDaLista } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../shared/shared.module';
import { DiscipuladosModel, DiscipuladosService } from './discipulados.service';

/** Ends a discipleship, after asking for the reason. */
@Component({
  selector: 'app-finalizar-discipulado',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Finalizar" (fechar)="fechar(false)" />
    <ion-content>
      <orv-form
        class="tela sem-perda"
        [formGroup]="form.formGroup"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="finalizar()"
      >
        <p>
          Confirmar o fim do discipulado com <strong>{{ discipulo().nome }}</strong>?
        </p>
        <app-situacao sobre [de]="avaliacoes">Nenhum motivo foi encontrado.</app-situacao>
        <app-select-input name="motivo" label="Motivo" [itens]="itens()" />
        <div class="botoes">
          <ion-button (click)="fechar(false)">Cancelar</ion-button>
          <ion-button type="submit" class="btn-fill-titulo" [disabled]="gravacao.emCurso()">Finalizar</ion-button>
        </div>
      </orv-form>
    </ion-content>
  `,
})
export class FinalizarDiscipuladoModalComponent {
  readonly discipulo = input.required<DiscipuladosModel>();
  readonly fechar = fecharModal<boolean>();

  protected readonly gravacao = new Gravacao();
  protected readonly form = new OrvFormGroup<{ motivo: number | null }>({
    motivo: new InitControl(null, [Validators.required]),
  });

  private readonly contexto = inject(AppContextService);
  private readonly service = inject(DiscipuladosService);
  protected readonly avaliacoes = new ListaDaTela(() => this.service.comboAvaliacao());
  protected readonly itens = computed(() => itensDaLista(this.avaliacoes.itens, 'codigo', 'descricao'));

  constructor() {
    this.avaliacoes.ler();
  }

  protected finalizar(): void {
    const { motivo } = this.form.getFormValue();
    const avaliacao = this.avaliacoes.itens.find(({ codigo }) => codigo === motivo);
    if (avaliacao) {
      const { nome } = this.contexto.usuarioDados;
      const fim$ = this.service.finalizarDiscipulado(this.discipulo(), avaliacao, nome);
      this.gravacao.executar(fim$).subscribe(() => this.fechar(true));
    }
  }
}
