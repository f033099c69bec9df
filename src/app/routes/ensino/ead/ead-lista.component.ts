import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { ListaDaTela } from '@app/shared/edicao/lista-da-tela';
import { features_ensino as features } from '@app/shared/infra/features/ensino';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoTurmaComponent } from '../cabecalho-turma.component';
import { TURMA } from '../registros';
import { ConteudoEad, EadService } from './ead.service';

const MAXIMO = 32;

/** The lessons of a class taught at a distance; the service says which of them are open. */
@Component({
  selector: 'app-ead-lista',
  imports: [CabecalhoTurmaComponent, SharedModule],
  templateUrl: './ead-lista.component.html',
  styleUrl: './ead-lista.component.scss',
})
export class EadListaComponent implements ViewWillEnter {
  private readonly codEnsinoTurma = Number(inject(ActivatedRoute).snapshot.paramMap.get('codEnsinoTurma'));
  private readonly entrega = inject(DataTempStorageService);
  private readonly nav = inject(NavController);
  private readonly service = inject(EadService);

  protected readonly aulas = new ListaDaTela(() => this.service.obterConteudoEad(this.codEnsinoTurma));

  /** The class, which only the title needs. Undefined when the screen was opened by its address alone. */
  protected get turma() {
    const turma = this.entrega.selecionado(TURMA);
    return turma?.codEnsinoTurma === this.codEnsinoTurma ? turma : undefined;
  }

  ionViewWillEnter(): void {
    this.aulas.ler();
  }

  protected resumir(texto: string | null | undefined, fim: string): string {
    return texto && texto.length > MAXIMO ? texto.slice(0, MAXIMO) + fim : (texto ?? '');
  }

  protected redirecionarDetalhe({ codigo }: ConteudoEad): void {
    void this.nav.navigateForward([features.eadAula.url, this.codEnsinoTurma, codigo]);
  }
}
