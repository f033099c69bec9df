import { Component, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import dayjs from 'dayjs';
import { itensDaLista } from '@core/enums/select-item-selecao';
import { OrvDateService } from '@core/dates/orv-date.service';
import { EscolhaComponent } from '@app/shared/components/inputs/escolha.component';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { CompromissoService } from './compromisso.service';
import { ModalCadastrarCompromissoComponent } from './modal-cadastrar-compromisso.component';

const DIA = 'YYYY-MM-DD';

/** The person's appointments, month by month. */
@Component({
  selector: 'app-compromisso',
  imports: [EscolhaComponent, SharedModule],
  templateUrl: './compromisso.component.html',
  styles: `
    .meses {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(6.5rem, 1fr));
      gap: var(--espaco-p);
      margin-bottom: var(--espaco);

      ion-button {
        --padding-start: 4px;
        --padding-end: 4px;
      }
    }
    h2 {
      margin-top: var(--espaco-g);
    }
    h3 {
      margin: var(--espaco) 0 var(--espaco-p);
      font-size: 1rem;
    }
  `,
})
export default class CompromissoComponent implements ViewWillEnter {
  /** Any day of the month that is shown. */
  protected readonly competencia = signal(dayjs().format(DIA));
  protected readonly codCategoria = signal<number | string | undefined>(0);

  private readonly datas = inject(OrvDateService);
  private readonly dialogo = inject(DialogoService);
  private readonly service = inject(CompromissoService);
  protected readonly categorias = new ListaDaTela(() => this.service.obterAgendaCategoria());
  protected readonly dias = new ListaDaTela((competencia: string, codCategoria: number) =>
    this.service.obterCompromissosDaAgenda(competencia, codCategoria),
  );
  protected readonly categoriaItens = computed(() => itensDaLista(this.categorias.itens, 'codigo', 'descricao') ?? []);
  protected readonly mesAno = computed(() => this.datas.format(this.competencia(), 'MMMM, yyyy'));

  ionViewWillEnter(): void {
    this.categorias.ler();
    this.carregar();
  }

  protected mudarMes(meses: number): void {
    this.competencia.update((dia) => dayjs(dia).startOf('month').add(meses, 'month').format(DIA));
    this.carregar();
  }

  protected hoje(): void {
    this.competencia.set(dayjs().format(DIA));
    this.carregar();
  }

  protected carregar(): void {
    this.dias.ler(this.competencia(), Number(this.codCategoria()));
  }

  /**
   * Proposes the category on view, and today only where its month is: the appointment would be saved out of sight.
   * Reads the month again however the modal closes: an appointment may be saved although the answer was lost.
   */
  protected async mostrarModalCadastrarCompromisso(): Promise<void> {
    const hoje = dayjs();
    const dia = hoje.isSame(this.competencia(), 'month') ? hoje.format(DIA) : '';
    const codCategoria = Number(this.codCategoria()) || null; // 0 stands for all of them
    const dados = { categorias: this.categorias, dia, codCategoria };
    await this.dialogo.modal(ModalCadastrarCompromissoComponent, dados);
    this.carregar();
  }
}
