import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { cameraOutline, closeCircleOutline, medkitOutline, qrCodeOutline } from 'ionicons/icons';
import { ehAutorizado, KidsCrianca, nomeNaLista, porGrupo } from '../entidades/kids-crianca';
import { Acao, DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { features_kids } from '@app/shared/infra/features/kids';
import { features_membresia } from '@app/shared/infra/features/membresia';
import { PessoaEntregueService } from '@app/shared/infra/navegacao/pessoa-entregue';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { KidsService } from '../kids.service';
import { ModalCarteirinhaComponent } from '../modais/modal-carteirinha.component';
import { CartaoCriancaComponent } from '../pecas/cartao-crianca.component';

/** The photo, the medical record and the card of each child of the signed-in person. */
@Component({
  selector: 'app-cadastro',
  imports: [CartaoCriancaComponent, SharedModule],
  template: `
    <ion-content>
      <app-titulo>Alterar cadastro de qual criança?</app-titulo>
      <div class="tela">
        @for (grupo of grupos(); track grupo.titulo) {
          <h2>{{ grupo.titulo }}</h2>
          @for (crianca of grupo.criancas; track crianca.codigo) {
            <app-cartao-crianca [crianca]="crianca" [lista]="criancas.itens">
              <button
                fim
                type="button"
                class="excluir linha-toda"
                [attr.aria-label]="'Ações de ' + crianca.nome"
                (click)="mostrarAcoes(crianca)"
              >
                <i class="las la-ellipsis-v la-md" aria-hidden="true"></i>
              </button>
            </app-cartao-crianca>
          }
        }
        <app-situacao [de]="criancas">Não existem informações disponíveis.</app-situacao>
      </div>
    </ion-content>
  `,
})
export default class CadastroComponent implements ViewWillEnter {
  private readonly dialogo = inject(DialogoService);
  private readonly kids = inject(KidsService);
  private readonly pessoas = inject(PessoaEntregueService);

  protected readonly criancas = new ListaDaTela(() => this.kids.obterCriancaVinculado());
  protected readonly grupos = computed(() => porGrupo(this.criancas.itens));

  /** Reads the children on every entry, because changing a photo or a medical record changes their cards. */
  ionViewWillEnter(): void {
    this.criancas.ler();
  }

  protected mostrarAcoes(crianca: KidsCrianca): void {
    const { codigo, foto } = crianca;
    const nome = nomeNaLista(crianca, this.criancas.itens);
    const redirecionar = features_kids.cadastro.url;
    const ehFamilia = !ehAutorizado(crianca);
    const acoes: Acao[] = [
      { texto: 'Fechar', icone: closeCircleOutline, papel: 'destructive' },
      {
        texto: 'Alterar foto',
        icone: cameraOutline,
        visivel: ehFamilia,
        acao: () =>
          void this.pessoas.abrirPessoa(features_membresia.perfil.alterarFoto.url, {
            codigo,
            nome,
            urlFoto: foto ?? undefined,
            redirecionar,
          }),
      },
      {
        texto: 'Alterar ficha médica',
        icone: medkitOutline,
        visivel: ehFamilia,
        acao: () => void this.pessoas.abrirPessoa(features_membresia.fichaMedica.url, { codigo, nome, redirecionar }),
      },
      {
        texto: 'Ver QR Code',
        icone: qrCodeOutline,
        acao: () => void this.dialogo.modal(ModalCarteirinhaComponent, { crianca }),
      },
    ];
    void this.dialogo.acoes('Ações', acoes, { de: nome });
  }
}
