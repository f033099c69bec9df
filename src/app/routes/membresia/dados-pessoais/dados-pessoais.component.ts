import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { diaDoCampo, OrvDateService } from '@core/dates/orv-date.service';
import { KeysPipe } from '@core/enums/orv-enum';
import { itensDaLista } from '@core/enums/select-item-selecao';
import { ValidationService } from '@core/forms/validation.service';
import { PessoaDaTela } from '../pessoa-da-tela';
import { RegistroEditavel } from '@app/shared/edicao/registro-editavel';
import { TipoSanguineo } from '../entidades/tipo-sanguineo';
import { Sexo } from '@app/shared/entidades/sexo';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import * as ajudas from './ajudas';
import { DadosPessoaisService } from './dados-pessoais.service';
import { formularioDadosPessoais } from './formulario';
import { DadosHelp, HelpModalComponent } from './help-modal/help-modal.component';

@Component({
  selector: 'app-dados-pessoais',
  imports: [SharedModule],
  templateUrl: './dados-pessoais.component.html',
  styles: '.doador { margin: 12px 4px 0; }',
})
export default class DadosPessoaisComponent implements ViewWillEnter {
  private readonly service = inject(DadosPessoaisService);
  private readonly contexto = inject(AppContextService);
  private readonly dialogo = inject(DialogoService);
  private readonly enumeracoes = inject(KeysPipe);

  protected readonly ajudas = ajudas;
  protected readonly tabs = [
    { titulo: 'Dados Pessoais', icone: 'las la-user' },
    { titulo: 'Endereço', icone: 'las la-map-pin' },
    { titulo: 'Contato', icone: 'las la-envelope' },
  ];
  protected readonly hoje = inject(OrvDateService).hoje;
  protected readonly configuracaoPortal = this.contexto.configuracoesPortal ?? {};
  protected readonly orvFormGroup = formularioDadosPessoais(inject(ValidationService), this.configuracaoPortal);

  protected readonly sexoItens = this.enumeracoes.transform(Sexo);
  protected readonly tipoSanguineoItens = this.enumeracoes.transform(TipoSanguineo);
  private readonly niveis = new ListaDaTela(() => this.service.obterComboEscolaridade());
  protected readonly escolaridadeItens = computed(() => itensDaLista(this.niveis.valor, 'codigo', 'descricao'));
  private readonly igrejas = new ListaDaTela(() => this.service.obterIgrejasAtvas());
  protected readonly igrejasItens = computed(() => itensDaLista(this.igrejas.valor, 'codigo', 'nome'));

  private readonly pessoa = new PessoaDaTela('Este é o seu próprio cadastro.');
  protected readonly registro = new RegistroEditavel({
    trava: `dados pessoais ${this.pessoa.codigo}`,
    form: this.orvFormGroup,
    ler: () => this.service.obterDadosPessoais(this.pessoa.codigo),
    mostrar: (pessoa) => ({
      ...pessoa,
      dataNascimento: pessoa?.dataNascimento && diaDoCampo(pessoa.dataNascimento),
    }),
    gravar: () => this.service.salvarDadosPessoais(this.orvFormGroup.getFormValue()),
    sucesso: 'Sucesso! Dados salvos.',
  });

  constructor() {
    this.igrejas.ler();
    this.niveis.ler();
    if (this.bloquearAlteracao) {
      this.orvFormGroup.disable();
    }
  }

  protected get bloquearAlteracao(): boolean {
    const { somenteLeitura, bloquearLiderAlterarCadastro } = this.pessoa.entregue ?? {};
    return !!(somenteLeitura || bloquearLiderAlterarCadastro);
  }

  ionViewWillEnter(): void {
    this.registro.ler();
  }

  protected abrirModalHelp(dados: DadosHelp): void {
    void this.dialogo.modal(HelpModalComponent, { dados }, 'meia');
  }
}
