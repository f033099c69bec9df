import { Component, inject } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { RegistroEditavel } from '@app/shared/edicao/registro-editavel';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../../../shared/shared.module';
import { HelpModalDivulgacaoProfissaoComponent } from './help-modal-divulgacao-profissao.component';
import { HelpModalPrivacidadeComponent } from './help-modal-privacidade.component';
import { grupos } from './opcoes';
import { Privacidade, PrivacidadeService } from './privacidade.service';

@Component({
  selector: 'app-privacidade',
  imports: [SharedModule],
  templateUrl: './privacidade.component.html',
  styleUrl: './privacidade.component.scss',
})
export default class PrivacidadeComponent {
  protected readonly grupos = grupos;
  protected readonly orvFormGroup = new OrvFormGroup<Privacidade>(
    Object.fromEntries(grupos.flatMap(({ opcoes }) => opcoes).map(({ chave }) => [chave, new InitControl()])),
  );

  private readonly service = inject(PrivacidadeService);
  private readonly dialogo = inject(DialogoService);

  protected readonly registro = new RegistroEditavel({
    trava: 'privacidade',
    form: this.orvFormGroup,
    ler: () => this.service.buscarConfiguracao(),
    mostrar: (privacidade) => privacidade,
    gravar: () => this.service.salvarConfiguracao(this.orvFormGroup.getFormValue()),
    sucesso: 'Salvo com sucesso.',
  });

  constructor() {
    this.registro.ler();
  }

  protected mostrarModalHelpNotificacoes(): void {
    void this.dialogo.modal(HelpModalPrivacidadeComponent, {}, 'meia');
  }

  protected mostrarModalHelpDivulgacaoProfissao(): void {
    void this.dialogo.modal(HelpModalDivulgacaoProfissaoComponent, {}, 'meia');
  }
}
