import { inject, Injectable } from '@angular/core';
import { checkmarkOutline, closeCircleOutline, enterOutline, helpCircleOutline } from 'ionicons/icons';
import { diaDoCampo, OrvDateService } from '@core/dates/orv-date.service';
import { EVENTO } from '@app/routes/eventos/dados-pagina-evento';
import { ItemAgenda } from '@app/shared/entidades/igrejas/item-agenda';
import { TipoAgenda } from '@app/shared/entidades/igrejas/tipo-agenda';
import { LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { Acao, DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { features_eventos } from '@app/shared/infra/features/eventos';
import { features_igrejas } from '@app/shared/infra/features/igrejas';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { CULTO } from '../dados-pagina-culto';
import { reservaFechada } from './janela-de-reserva';
import { ModalInformacaoComponent } from './modal-informacao/modal-informacao.component';

/** What a member can do with an item of the agenda. */
@Injectable()
export class AcoesDaAgenda {
  private readonly contexto = inject(AppContextService);
  private readonly datas = inject(OrvDateService);
  private readonly dialogo = inject(DialogoService);
  private readonly entrega = inject(DataTempStorageService);
  private readonly link = inject(LinkNavigationService);
  private readonly toast = inject(ToastService);

  private get portal() {
    return this.contexto.configuracoesPortal ?? {};
  }

  mostrarAcoes(item: ItemAgenda): void {
    const { Culto, Evento, Ensino } = TipoAgenda;
    if ([Culto, Evento, Ensino].some((tipo) => tipo === item.tipoAgenda)) {
      void this.dialogo.acoes('Ações', this.obterTodasAcoes(item), { de: item.titulo });
    } else {
      void this.toast.showNotificationMessage('Não existem ações para o item selecionado.');
    }
  }

  private obterTodasAcoes(item: ItemAgenda): Acao[] {
    const ehCulto = item.tipoAgenda === TipoAgenda.Culto;
    return [
      { texto: 'Fechar', icone: closeCircleOutline },
      {
        texto: 'Informações',
        icone: helpCircleOutline,
        visivel: ehCulto && typeof item.texto === 'string',
        acao: () => void this.dialogo.modal(ModalInformacaoComponent, { itemAgenda: item }, 'meia'),
      },
      {
        texto: 'Reservar Vagas',
        icone: checkmarkOutline,
        visivel: ehCulto && !!this.portal['podeConfirmacaoPresencaCulto'],
        acao: () => this.organizarParaRedirecionarReserva(item),
      },
      {
        texto: 'Ver Detalhes',
        icone: enterOutline,
        visivel: !ehCulto && !!(this.portal.inscricaoApp || item.linkPaginaWeb),
        noToque: !this.portal.inscricaoApp,
        acao: () => this.navegarDetalhesEventoEnsino(item),
      },
    ];
  }

  private organizarParaRedirecionarReserva({ codCulto, data, hora, texto, titulo }: ItemAgenda): void {
    const motivo = reservaFechada(data, this.portal, this.datas);
    if (motivo) {
      void this.toast.showNotificationMessage(motivo);
      return;
    }
    void this.entrega.abrir(features_igrejas.cultoSelecionado.url, CULTO, {
      codigo: `${codCulto}#${diaDoCampo(data)}`,
      cultoDescricao: titulo,
      dataCelebracao: data,
      horaInicial: hora,
      informacao: texto,
    });
  }

  /** Opens an event or a course in the application or, where the church enrols people there, on its web page. */
  private navegarDetalhesEventoEnsino({ codCulto: codigo, linkPaginaWeb, tipoAgenda }: ItemAgenda): void {
    if (this.portal.inscricaoApp) {
      const ehEvento = tipoAgenda === TipoAgenda.Evento;
      void this.entrega.abrir(features_eventos.detalhes.url, EVENTO, { ehEvento, codigo });
    } else if (linkPaginaWeb) {
      this.link.open(linkPaginaWeb);
    }
  }
}
