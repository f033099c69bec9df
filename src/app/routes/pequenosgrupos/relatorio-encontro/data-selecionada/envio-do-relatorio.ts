import { DestroyRef, inject } from '@angular/core';
import { lastValueFrom, map, Observable } from 'rxjs';
import { OrvDateService } from '@core/dates/orv-date.service';
import { aoReabrir } from '@core/page/pagina-reaberta';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { OfertaPG, PerguntaRespostaPG } from '../../encontros';
import { EncontroPG } from '../encontro-pg';
import { RelatorioEncontroService } from '../relatorio-encontro.service';
import { Envio, RelatorioPorSalvarService, valorDe } from './relatorio-por-salvar.service';

/** What the screen holds: the meeting, what the service has answered about it, and what stands in the form. */
interface RelatorioAberto {
  /** Missing once there is nothing to keep, as the report was concluded. */
  encontro?: EncontroPG;
  lido?: { perguntas: PerguntaRespostaPG[]; oferta: OfertaPG | null };
  escrito: { perguntaResposta: PerguntaRespostaPG[]; valorOferta: string | number | null };
  ofertaDigitada: boolean;
}

/**
 * Sends the steps of a report. Each method gives what was saved, or undefined. What is unsent when the report closes is
 * kept for its next opening. Create it as a field of the screen, above those that read from the service.
 */
export class EnvioDoRelatorio {
  readonly gravacao = new Gravacao();

  private readonly datas = inject(OrvDateService);
  private readonly porSalvar = inject(RelatorioPorSalvarService).passos();
  private readonly relatorio = inject(RelatorioEncontroService);
  private readonly toast = inject(ToastService);

  constructor(private readonly aberto: () => RelatorioAberto) {
    inject(DestroyRef).onDestroy(() => this.deixar());
    // The page may be opened for another meeting without being closed, and empties what it has read right after this.
    aoReabrir(() => this.deixar());
  }

  async presencas(encontro: EncontroPG) {
    const marcada = encontro.listaChamada();
    const envio$ = this.porSalvar.chamada.enviar(encontro, encontro.chamadaLida(), marcada);
    const salva = await this.salvar(envio$, 'Erro ao registrar presença.', 'Chamada registrada com sucesso.');
    if (salva) {
      encontro.receberChamada(salva, marcada);
    }
    return salva;
  }

  async respostas(encontro: EncontroPG, lidas: PerguntaRespostaPG[], respostas: PerguntaRespostaPG[]) {
    if (!respostas.length) {
      const hoje = this.datas.format(this.datas.hoje, 'dd/MM/yyyy');
      this.relatorio.salvarLogPg(encontro, `Não existe questionário para responder no dia ${hoje}`);
      return respostas;
    }
    const envio$ = this.porSalvar.respostas.enviar(encontro, lidas, respostas);
    const falha = 'Erro ao registrar respostas do questionário.';
    return this.salvar(envio$, falha, 'Questionário registrado com sucesso.');
  }

  /** On success, the toast shows the text of the service. */
  oferta(encontro: EncontroPG, lida: OfertaPG | null, valorOferta: string | number | null) {
    const envio$ = this.porSalvar.oferta.enviar(encontro, valorDe(lida), valorDe({ valorOferta }));
    return this.salvar(envio$, 'Erro ao registrar oferta.');
  }

  private deixar(): void {
    const { encontro, lido, escrito, ofertaDigitada } = this.aberto();
    if (!encontro) {
      return;
    }
    this.porSalvar.chamada.deixar(encontro, encontro.chamadaLida(), encontro.listaChamada());
    if (lido) {
      this.porSalvar.respostas.deixar(encontro, lido.perguntas, escrito.perguntaResposta);
    }
    if (lido && ofertaDigitada) {
      this.porSalvar.oferta.deixar(encontro, valorDe(lido.oferta), valorDe(escrito));
    }
  }

  private salvar<T>(envio$: Observable<Envio<T>>, erro: string, sucesso?: string): Promise<T[] | undefined> {
    const falha = () => void this.toast.error(erro); // short, as whoever has left finds the report again with what they sent
    const salvas$ = this.gravacao.executar(envio$, { falha }).pipe(
      map(({ salvas, resposta }) => {
        void this.toast.showSuccessMessage(sucesso ?? resposta);
        return salvas;
      }),
    );
    return lastValueFrom(salvas$, { defaultValue: undefined });
  }
}
