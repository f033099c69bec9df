import { inject } from '@angular/core';
import { lastValueFrom, map, Observable } from 'rxjs';
import { OrvDateService } from '@core/dates/orv-date.service';
import { convertToNumberCurrency } from '@core/masks/valor';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { PerguntaRespostaPG } from '../../encontros';
import { PequenosGruposService } from '../../pequenosgrupos.service';
import { EncontroPG } from '../encontro-pg';
import { RelatorioEncontroService } from '../relatorio-encontro.service';
import { RelatorioPorSalvarService } from './relatorio-por-salvar.service';

/** Sends the steps of a report. Each method gives true when its step was saved. Create it as a field of the screen. */
export class EnvioDoRelatorio {
  readonly gravacao = new Gravacao();

  private readonly datas = inject(OrvDateService);
  private readonly porSalvar = inject(RelatorioPorSalvarService);
  private readonly relatorio = inject(RelatorioEncontroService);
  private readonly service = inject(PequenosGruposService);
  private readonly toast = inject(ToastService);

  presencas(encontro: EncontroPG): Promise<boolean> {
    const marcasGravadas = encontro.gravarMarcas();
    const esquecer = this.porSalvar.chamada.guardar(encontro, encontro.marcas());
    const presenca$ = this.service.salvarPresencaPG(encontro.dataEncontro, encontro.listaChamada());
    const salva = () => {
      marcasGravadas();
      esquecer();
    };
    return this.salvar(presenca$, salva, 'Erro ao registrar presença.', 'Chamada registrada com sucesso.');
  }

  async respostas(encontro: EncontroPG, respostas: PerguntaRespostaPG[]): Promise<boolean> {
    if (!respostas.length) {
      const hoje = this.datas.format(this.datas.hoje, 'dd/MM/yyyy');
      this.relatorio.salvarLogPg(encontro, `Não existe questionário para responder no dia ${hoje}`);
      return true;
    }
    const respostas$ = this.service.salvarRespostasPG(encontro.codPG, encontro.dataEncontro, respostas);
    const esquecer = this.porSalvar.respostas.guardar(encontro, respostas);
    const falha = 'Erro ao registrar respostas do questionário.';
    return this.salvar(respostas$, esquecer, falha, 'Questionário registrado com sucesso.');
  }

  /** On success, the toast shows the text of the service. */
  oferta(encontro: EncontroPG, valorOferta: string | number | null): Promise<boolean> {
    const valor = convertToNumberCurrency(valorOferta);
    const oferta$ = this.service.salvarOfertaPG(encontro.codPG, encontro.dataEncontro, valor);
    const esquecer = this.porSalvar.oferta.guardar(encontro, valor);
    return this.salvar(oferta$, esquecer, 'Erro ao registrar oferta.');
  }

  private salvar(pedido$: Observable<string>, salvo: () => void, erro: string, sucesso?: string): Promise<boolean> {
    const falha = () => void this.toast.error(erro); // short, as whoever has left finds the report again with what they sent
    const salvo$ = this.gravacao.executar(pedido$, { falha }).pipe(
      map((resposta) => {
        salvo();
        void this.toast.showSuccessMessage(sucesso ?? resposta);
        return true;
      }),
    );
    return lastValueFrom(salvo$, { defaultValue: false });
  }
}
