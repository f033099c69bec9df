import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { finalize } from 'rxjs';
import { ehAutorizado, KidsCrianca, porGrupo } from '../entidades/kids-crianca';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { features_kids } from '@app/shared/infra/features/kids';
import { registroRecebido } from '@app/shared/infra/navegacao/registro-recebido';
import { SharedModule } from '../../../shared/shared.module';
import { CheckoutKidsService } from '../checkout-kids.service';
import { RESPONSAVEL } from '../entregas';
import { KidsService } from '../kids.service';
import { CartaoCriancaComponent } from '../pecas/cartao-crianca.component';
import { CriancasDaTela } from '../pecas/criancas-da-tela';

/** A guardian's children who are in the rooms, to be handed over to that guardian. */
@Component({
  selector: 'app-lista-checkout-manual',
  imports: [CartaoCriancaComponent, SharedModule],
  templateUrl: './lista-checkout-manual.component.html',
})
export default class ListaCheckoutManualComponent {
  private readonly dialogo = inject(DialogoService);
  private readonly kids = inject(KidsService);
  private readonly nav = inject(NavController);

  protected readonly checkout = inject(CheckoutKidsService);
  protected readonly responsavelSelecionado = registroRecebido(RESPONSAVEL, features_kids.voluntarioCheckoutManual.url);
  protected readonly criancas = new CriancasDaTela(
    () => this.kids.obterCriancaPorResponsavel(this.responsavelSelecionado.codigo),
    'codKidsCheckin',
  );
  protected readonly grupos = computed(() => porGrupo(this.criancas.itens));

  constructor() {
    this.criancas.ler();
  }

  /** At first the guardian's own family is selected, and the children of others are not. */
  protected escolhida(crianca: KidsCrianca): boolean {
    return crianca.imprimir ?? !ehAutorizado(crianca);
  }

  protected async organizarParaCheckout(): Promise<void> {
    const { codigo, nome = '' } = this.responsavelSelecionado;
    const escolhidas = this.criancas.itens.filter((crianca) => this.escolhida(crianca));
    const dados = {
      listaCodCheckin: escolhidas.map(({ codKidsCheckin }) => codKidsCheckin).join(),
      codPessoaResponsavelCheckout: codigo,
      nomePessoaResponsavelCheckout: nome,
    };
    const nomes = escolhidas.map((crianca) => crianca.nome).join(', ');
    const pergunta = ['Entregar ', { negrito: nomes }, ' a ', { negrito: nome }, '?'];
    // With nobody chosen there is nobody to name, and the service says what is missing.
    if (escolhidas.length && !(await this.dialogo.confirmar(pergunta))) {
      return;
    }
    this.checkout
      .efetuar(dados)
      // After a refusal too, as another volunteer may have handed a child over. After a success, this page stays open when
      // the area's first screen is not below it.
      .pipe(finalize(() => this.criancas.reler()))
      .subscribe(() => void this.nav.navigateForward(features_kids.participante.url));
  }
}
