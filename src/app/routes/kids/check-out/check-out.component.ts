import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { ListaDaTela } from '@app/shared/edicao/lista-da-tela';
import { RegistroDaTela } from '@app/shared/edicao/registro-da-tela';
import { KidsPessoaAutorizada } from '@app/shared/entidades/kids/kids-crianca';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { features_kids } from '@app/shared/infra/features/kids';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { fecharTela } from '@app/shared/infra/navegacao/fechar-tela';
import { SharedModule } from '../../../shared/shared.module';
import { CRIANCA_NA_SALA, SALA } from '../entregas';
import { KidsService } from '../kids.service';
import { AutorizadoComponent } from '../pecas/autorizado.component';
import { CartaoCriancaComponent } from '../pecas/cartao-crianca.component';

/** Hands a child of a room over to somebody who may collect it. */
@Component({
  selector: 'app-check-out',
  imports: [AutorizadoComponent, CartaoCriancaComponent, SharedModule],
  template: `
    <ion-content>
      <app-titulo>Fazer check-out</app-titulo>
      <div class="tela">
        @if (entrega.atual(); as entrega) {
          <app-cartao-crianca nomeCompleto semMarcas [crianca]="entrega.criancaSelecionada" />
        }
        @for (pessoa of listaResponsaveis.itens; track pessoa.codigo) {
          <app-autorizado [pessoa]="pessoa" (escolher)="alertConfirmaCheckout(pessoa)" />
        }
        <app-situacao [de]="listaResponsaveis">Não existe responsável para exibição!</app-situacao>
      </div>
    </ion-content>
  `,
})
export class CheckOutComponent implements ViewWillEnter {
  private readonly dados = inject(DataTempStorageService);
  private readonly dialogo = inject(DialogoService);
  private readonly kids = inject(KidsService);
  private readonly nav = inject(NavController);
  private readonly toast = inject(ToastService);
  private readonly fechar = fecharTela();
  private readonly gravacao = new Gravacao();

  protected readonly entrega = new RegistroDaTela(CRIANCA_NA_SALA, features_kids.listaKids.url);
  protected readonly listaResponsaveis = new ListaDaTela((codigo: number) => this.kids.obterPessoaAutorizada(codigo));

  ionViewWillEnter(): void {
    this.entrega.entrar();
    const entrega = this.entrega.atual();
    if (entrega?.criancaSelecionada.temCheckout) {
      // The browser's "forward" opened it once more.
      this.dados.entregar(SALA, entrega.salaSelecionada);
      void this.nav.navigateBack(features_kids.listaKids.url);
    } else if (entrega) {
      this.listaResponsaveis.ler(entrega.criancaSelecionada.codigo);
    }
  }

  protected async alertConfirmaCheckout(pessoa: KidsPessoaAutorizada): Promise<void> {
    const { nome } = this.entrega.registro.criancaSelecionada;
    if (await this.dialogo.confirmar(`Deseja realmente realizar o check-out de ${nome}?`)) {
      this.checkout(pessoa);
    }
  }

  private checkout({ codigo, nome }: KidsPessoaAutorizada): void {
    const { criancaSelecionada } = this.entrega.registro;
    const pedido$ = this.kids.checkoutSala({
      listaCodCheckin: criancaSelecionada.codKidsCheckin,
      codPessoaResponsavelCheckout: codigo,
      nomePessoaResponsavelCheckout: nome,
    });
    // Covered until the answer is there: on the screen of another child it would be taken for that one's.
    this.gravacao
      .executar(this.dialogo.ocupado('Efetuando check-out! Por favor, aguarde...', pedido$))
      .subscribe(() => {
        void this.toast.showSuccessMessage('Check-out realizado com sucesso.');
        criancaSelecionada.temCheckout = true; // in the list of the room too, before that is read again
        void this.fechar();
      });
  }
}
