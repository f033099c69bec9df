import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { ListaDaTela } from '@app/shared/edicao/lista-da-tela';
import { RegistroDaTela } from '@app/shared/edicao/registro-da-tela';
import { ehAutorizado, KidsCrianca, porGrupo } from '@app/shared/entidades/kids/kids-crianca';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { features_kids } from '@app/shared/infra/features/kids';
import { SharedModule } from '../../../shared/shared.module';
import { RESPONSAVEL } from '../entregas';
import { KidsService } from '../kids.service';
import { CartaoCriancaComponent } from '../pecas/cartao-crianca.component';

/** A guardian's children who are in the rooms, to be handed over to that guardian. */
@Component({
  selector: 'app-lista-checkout-manual',
  imports: [CartaoCriancaComponent, SharedModule],
  templateUrl: './lista-checkout-manual.component.html',
})
export class ListaCheckoutManualComponent implements ViewWillEnter {
  private readonly dialogo = inject(DialogoService);
  private readonly kids = inject(KidsService);
  private readonly nav = inject(NavController);
  private readonly toast = inject(ToastService);

  protected readonly gravacao = new Gravacao();
  protected readonly responsavelSelecionado = new RegistroDaTela(
    RESPONSAVEL,
    features_kids.voluntarioCheckoutManual.url,
  );
  protected readonly criancas = new ListaDaTela((codigo: number) => this.kids.obterCriancaPorResponsavel(codigo));
  protected readonly grupos = computed(() => porGrupo(this.criancas.itens));

  ionViewWillEnter(): void {
    if (this.responsavelSelecionado.entrar()) {
      this.criancas.ler(this.responsavelSelecionado.registro.codigo);
    }
  }

  /** The own family goes along unless somebody says otherwise, the others only when somebody says so. */
  protected escolhida(crianca: KidsCrianca): boolean {
    return crianca.imprimir ?? !ehAutorizado(crianca);
  }

  protected organizarParaCheckout(): void {
    const { codigo, nome = '' } = this.responsavelSelecionado.registro;
    const escolhidas = this.criancas.itens.filter((crianca) => this.escolhida(crianca));
    const pedido$ = this.kids.checkoutSala({
      listaCodCheckin: escolhidas.map(({ codKidsCheckin }) => codKidsCheckin).join(),
      codPessoaResponsavelCheckout: codigo,
      nomePessoaResponsavelCheckout: nome,
    });
    // Covered until the answer is there: on the screen of another guardian it would be taken for that one's.
    this.gravacao
      .executar(this.dialogo.ocupado('Efetuando check-out! Por favor, aguarde...', pedido$))
      .subscribe(() => {
        void this.toast.showSuccessMessage('Check-out realizado com sucesso.');
        this.criancas.reler(); // where no hub lies below, this page stays
        void this.nav.navigateForward(features_kids.participante.url);
      });
  }
}
