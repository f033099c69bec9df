import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { KidsPessoaAutorizada } from '../entidades/kids-crianca';
import { features_kids } from '@app/shared/infra/features/kids';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { fecharTela } from '@app/shared/infra/navegacao/fechar-tela';
import { registroRecebido } from '@app/shared/infra/navegacao/registro-recebido';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { CheckoutKidsService } from '../checkout-kids.service';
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
        <app-cartao-crianca nomeCompleto semIcones [crianca]="entrega.criancaSelecionada" />
        @for (pessoa of listaResponsaveis.itens; track pessoa.codigo) {
          <app-autorizado [pessoa]="pessoa" (escolher)="alertConfirmaCheckout(pessoa)" />
        }
        <app-situacao [de]="listaResponsaveis">Não existe responsável para exibição!</app-situacao>
      </div>
    </ion-content>
  `,
})
export default class CheckOutComponent implements ViewWillEnter {
  private readonly checkout = inject(CheckoutKidsService);
  private readonly dados = inject(DataTempStorageService);
  private readonly kids = inject(KidsService);
  private readonly nav = inject(NavController);
  private readonly fechar = fecharTela();

  protected readonly entrega = registroRecebido(CRIANCA_NA_SALA, features_kids.listaKids.url);
  protected readonly listaResponsaveis = new ListaDaTela(() =>
    this.kids.obterPessoaAutorizada(this.entrega.criancaSelecionada.codigo),
  );

  ionViewWillEnter(): void {
    const { criancaSelecionada, salaSelecionada } = this.entrega;
    if (this.checkout.foiEmbora(criancaSelecionada)) {
      // The browser's "forward" button has opened the screen of a child who has already left.
      this.dados.entregar(SALA, salaSelecionada);
      void this.nav.navigateBack(features_kids.listaKids.url);
    } else {
      this.listaResponsaveis.ler();
    }
  }

  protected async alertConfirmaCheckout(pessoa: KidsPessoaAutorizada): Promise<void> {
    const { codKidsCheckin, nome } = this.entrega.criancaSelecionada;
    if (await this.checkout.confirmar(nome, pessoa)) {
      const dados = {
        listaCodCheckin: codKidsCheckin,
        codPessoaResponsavelCheckout: pessoa.codigo,
        nomePessoaResponsavelCheckout: pessoa.nome,
      };
      this.checkout.efetuar(dados).subscribe(() => void this.fechar());
    }
  }
}
