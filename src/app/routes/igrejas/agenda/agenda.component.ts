import { Component, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import {
  appsOutline,
  bulbOutline,
  calendarOutline,
  checkmarkDoneCircleOutline,
  cubeOutline,
  schoolOutline,
} from 'ionicons/icons';
import { ItemAgendaComponent } from '@app/shared/components/item-agenda/item-agenda.component';
import { TipoAgenda } from '@app/shared/entidades/igrejas/tipo-agenda';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { IgrejasService } from '../igrejas.service';
import { AcoesDaAgenda } from './acoes-da-agenda';

const TODOS = 0;
const TIPOS = [TODOS, TipoAgenda.Culto, TipoAgenda.Evento, TipoAgenda.Ensino, TipoAgenda.Escala, TipoAgenda.Ministerio];

/** What happens in the church in the days to come, and how to take part in it. */
@Component({
  selector: 'app-agenda',
  imports: [ItemAgendaComponent, SharedModule],
  providers: [AcoesDaAgenda],
  templateUrl: './agenda.component.html',
  styleUrl: './agenda.component.scss',
})
export default class AgendaComponent implements ViewWillEnter {
  private readonly service = inject(IgrejasService);

  protected readonly contexto = inject(AppContextService);
  protected readonly acoes = inject(AcoesDaAgenda);
  protected readonly agenda = new ListaDaTela(() => this.service.listarAgenda());

  protected readonly aba = signal(0);
  protected readonly abas = computed(() => {
    const daIgreja = (chave: string) => this.contexto.getTranslatedMenuTitle(chave);
    return [
      { texto: 'Todos', icone: appsOutline },
      { texto: 'Celebrações', icone: bulbOutline },
      { texto: daIgreja('descEventos'), nome: 'Eventos', icone: calendarOutline },
      { texto: daIgreja('descEnsino'), nome: 'Ensino', icone: schoolOutline },
      { texto: 'Escalas', icone: checkmarkDoneCircleOutline },
      { texto: daIgreja('descMinisterio'), nome: 'Ministérios', icone: cubeOutline },
    ];
  });

  protected readonly nomeDaAba = computed(() => {
    const { texto, nome } = this.abas()[this.aba()];
    return texto || nome;
  });

  protected readonly agendaFiltrada = computed(() => {
    const tipo = TIPOS[this.aba()];
    return this.agenda.itens.filter(({ tipoAgenda }) => tipo === TODOS || tipoAgenda === tipo);
  });

  ionViewWillEnter(): void {
    if (!this.agenda.valor) {
      this.agenda.ler();
    }
  }
}
