import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { ContatosComponent } from '@app/shared/components/contatos/contatos.component';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { features_membresia } from '@app/shared/infra/features/membresia';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { SharedModule } from '../../../shared/shared.module';
import { BuscaDeContatos } from '../busca-de-contatos';
import { ContatoMembro } from '../contatos';
import { ModalMensagemAppComponent } from './modal-mensagem-app.component';

@Component({
  selector: 'app-membros',
  imports: [ContatosComponent, SharedModule],
  templateUrl: './membros.component.html',
})
export default class MembrosComponent {
  protected readonly busca = new BuscaDeContatos<ContatoMembro>('/ListarAgendaContato', 'nome');
  protected readonly codigoProprio = inject(AppContextService).usuarioDados.codigo;

  private readonly dialogo = inject(DialogoService);
  private readonly nav = inject(NavController);

  protected mostrarModalEnviarMensagemApp(pessoaSelecionada: ContatoMembro): void {
    void this.dialogo.modal(ModalMensagemAppComponent, { pessoaSelecionada }, 'meia');
  }

  protected abrirConfiguracoes(): void {
    void this.nav.navigateForward(features_membresia.privacidade.url);
  }
}
