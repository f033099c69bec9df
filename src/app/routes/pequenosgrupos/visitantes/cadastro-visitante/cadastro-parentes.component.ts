import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { OrvDateService } from '@core/dates/orv-date.service';
import { KeysPipe } from '@core/enums/orv-enum';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { FamiliaService } from '@app/routes/membresia/familia/familia.service';
import { Sexo } from '@app/shared/entidades/sexo';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../../shared/shared.module';
import { Filho } from './visitante';

/** The form for one child of a visitor. It closes with the child as its result. */
@Component({
  selector: 'app-cadastro-parentes',
  imports: [KeysPipe, SharedModule],
  template: `
    <app-cabecalho-modal semBotao titulo="Cadastro de Crianças" />
    <ion-content>
      <orv-form
        class="tela"
        [formGroup]="form.formGroup"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="salvar()"
      >
        <app-input name="nome" label="Nome criança" placeholder="Nome completo da criança" />
        <app-select-input name="sexo" label="Sexo" placeholder="Sexo" [itens]="Sexo | keys" />
        <app-date-input name="dataNascimento" label="Data nascimento" [idade]="5" [max]="hoje" />
        <app-select-input
          name="codParentesco"
          label="Vínculo com essa criança"
          placeholder="Vínculo com essa criança"
          [itens]="parentescoComboItens()"
        />
        <app-situacao [de]="parentescos">Nenhum vínculo foi encontrado.</app-situacao>
        <app-input name="restricoes" autocapitalize="sentences" label="Restrições" placeholder="Restrições" />
        <div class="par">
          <ion-button expand="block" (click)="fechar()">Cancelar</ion-button>
          <ion-button type="submit" expand="block" class="btn-fill-titulo">Incluir</ion-button>
        </div>
      </orv-form>
    </ion-content>
  `,
  styles: `
    .par {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--espaco-p);
      margin-top: var(--espaco);
    }
  `,
})
export class CadastroParentesComponent {
  readonly fechar = fecharModal<Filho>();

  private readonly familia = inject(FamiliaService);

  protected readonly Sexo = Sexo;
  protected readonly hoje = inject(OrvDateService).hoje;
  protected readonly form = new OrvFormGroup<Filho>({
    nome: new InitControl(null, [Validators.required]),
    sexo: new InitControl(Sexo.MASCULINO, [Validators.required]),
    dataNascimento: new InitControl(null, [Validators.required]),
    codParentesco: new InitControl(null, [Validators.required]),
    restricoes: new InitControl(),
  });
  protected readonly parentescos = new ListaDaTela(() => this.familia.obterComboParentescoKids());
  /** Each family tie has a word for women and one for men. */
  protected readonly parentescoComboItens = computed(() => {
    const palavra = this.form.getValue('sexo') === Sexo.FEMININO ? 'feminino' : 'masculino';
    return this.parentescos.itens.map((parentesco) => new SelectItemSelecao('codigo', palavra, parentesco));
  });

  constructor() {
    this.parentescos.ler();
    this.form
      .valueChanges('sexo')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.form.updateFormGroup({ codParentesco: null }));
  }

  protected salvar(): void {
    this.fechar({ ...this.form.getFormValue() });
  }
}
