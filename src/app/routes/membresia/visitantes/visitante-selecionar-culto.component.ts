import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { itensDaLista } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { CadastroVisitanteService } from '@app/routes/pequenosgrupos/visitantes/cadastro-visitante/cadastro-visitante.service';
import { OrigemCadastroVisitante } from '@app/shared/entidades/origem-cadastro-visitante';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { features_pequenosgrupos } from '@app/shared/infra/features/pequenosgrupos';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { VisitanteService } from './visitante.service';

@Component({
  selector: 'app-visitante-selecionar-culto',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Celebração" (fechar)="fechar()" />
    <ion-content>
      <orv-form class="tela sem-perda" [formGroup]="form.formGroup">
        <app-select-input
          name="codLocalDecisao"
          label="Qual celebração o visitante estava presente?"
          placeholder="Selecione"
          [itens]="cultoItens()"
        />
        <app-situacao [de]="celebracoes">Nenhuma celebração foi encontrada.</app-situacao>
      </orv-form>
    </ion-content>
    <ion-footer>
      <ion-button expand="block" class="btn-fill-titulo" (click)="cadastrarVisitante()">
        <i class="las la-check mr-2" aria-hidden="true"></i>Cadastrar Visitante
      </ion-button>
    </ion-footer>
  `,
})
export class VisitanteSelecionarCultoComponent {
  readonly fechar = fecharModal();

  private readonly service = inject(VisitanteService);
  private readonly cadastro = inject(CadastroVisitanteService);
  private readonly nav = inject(NavController);
  private readonly toast = inject(ToastService);

  protected readonly form = new OrvFormGroup<{ codLocalDecisao?: number }>({ codLocalDecisao: new InitControl() });
  protected readonly celebracoes = new ListaDaTela(() => this.service.listarCalendarioCulto60Dias());
  protected readonly cultoItens = computed(() => itensDaLista(this.celebracoes.itens, 'codigo', 'descricao'));

  constructor() {
    this.celebracoes.ler();
  }

  protected async cadastrarVisitante(): Promise<void> {
    const codLocalDecisao = this.form.getValue('codLocalDecisao');
    if (!codLocalDecisao) {
      void this.toast.error('Selecione a celebração.');
      return;
    }
    this.cadastro.adicionarOrigemCadastro(OrigemCadastroVisitante.Culto);
    this.cadastro.adicionarCodLocalDecisao(codLocalDecisao);
    await this.nav.navigateForward(features_pequenosgrupos.cadastroVisitante.url);
    this.fechar();
  }
}
