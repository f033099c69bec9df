import { Component, inject, signal } from '@angular/core';
import { call, location, person } from 'ionicons/icons';
import { forkJoin } from 'rxjs';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { codigosSelecionados, ItemSelecao } from '@app/shared/components/itens-selecao/itens-selecao.component';
import { Marcas } from '@app/shared/edicao/marcas';
import { RegistroEditavel } from '@app/shared/edicao/registro-editavel';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../../../shared/shared.module';
import { helpCep } from '../dados-pessoais/ajudas';
import { HelpModalComponent } from '../dados-pessoais/help-modal/help-modal.component';
import { tirarCodigoSemNome } from '../nome-com-codigo';
import { ModalProfissaoComponent } from './modal-profissao/modal-profissao.component';
import { Profissional, ProfissionalService } from './profissional.service';

const CAMPOS =
  'empNome,descProfissao,empCep,empEndereco,empNumero,empComplemento,empBairro,empCidade,empUf,empTelefone,empCelular,empTelefoneRecado,empRecado,empHttp,empEmail,euSeiFazer';

@Component({
  selector: 'app-profissional',
  imports: [SharedModule],
  templateUrl: './profissional.component.html',
})
export default class ProfissionalComponent {
  protected readonly abas = [
    { texto: 'Endereço', icone: location },
    { texto: 'Contato', icone: call },
    { texto: 'Habilidades', icone: person },
  ];
  protected readonly filtroSelecionado = signal(0);
  protected readonly habilidades = new Marcas<ItemSelecao>(({ codigo }) => codigo);
  protected readonly orvFormGroup = new OrvFormGroup<Profissional>(
    Object.fromEntries(CAMPOS.split(',').map((campo) => [campo, new InitControl()])),
  );

  private readonly service = inject(ProfissionalService);
  private readonly dialogo = inject(DialogoService);
  private readonly codPessoa = inject(AppContextService).usuarioDados.codigo;

  protected readonly registro = new RegistroEditavel({
    trava: 'profissional',
    form: this.orvFormGroup,
    ler: () =>
      forkJoin({
        habilidades: this.service.obterHabilidades(this.codPessoa),
        profissional: this.service.obterProfissional(this.codPessoa),
      }),
    mostrar: ({ habilidades, profissional }) => {
      this.habilidades.receber(habilidades ?? []);
      return profissional;
    },
    marcas: [this.habilidades],
    gravar: () => {
      const profissional = this.orvFormGroup.getFormValue();
      const itensHabilidade = codigosSelecionados(this.habilidades.itens, profissional.itensHabilidade);
      return this.service.salvarProfissional({ ...profissional, itensHabilidade });
    },
    sucesso: 'Dados profissionais salvo com sucesso.',
  });

  constructor() {
    this.registro.ler();
  }

  protected salvar(): void {
    tirarCodigoSemNome(this.orvFormGroup, 'descProfissao', 'empCodProfissao');
    this.registro.salvar();
  }

  protected async abrirModalProfissoes(): Promise<void> {
    const resultado = await this.dialogo.modal(ModalProfissaoComponent);
    if (resultado?.profissaoSelecionada) {
      const { codigo, descricao } = resultado.profissaoSelecionada;
      this.orvFormGroup.updateFormGroup({ empCodProfissao: codigo, descProfissao: descricao });
    }
  }

  protected helpCep(): void {
    void this.dialogo.modal(HelpModalComponent, { dados: helpCep }, 'meia');
  }
}
