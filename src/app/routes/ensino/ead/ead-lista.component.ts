import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { UploadService } from '@app/shared/infra/arquivos/upload.service';
import { features_ensino as features } from '@app/shared/infra/features/ensino';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { CabecalhoTurmaComponent } from '../cabecalho-turma.component';
import { ConteudoEad, EadService } from './ead.service';
import { TurmaDoEndereco } from './turma-do-endereco';

const MAXIMO = 32;

/** The lessons of a class taught at a distance; the service says which of them are open. */
@Component({
  selector: 'app-ead-lista',
  imports: [CabecalhoTurmaComponent, SharedModule],
  templateUrl: './ead-lista.component.html',
  styleUrl: './ead-lista.component.scss',
})
export default class EadListaComponent implements ViewWillEnter {
  protected readonly turma = new TurmaDoEndereco();
  protected readonly upload = inject(UploadService);
  private readonly nav = inject(NavController);
  private readonly service = inject(EadService);

  protected readonly aulas = new ListaDaTela(() => this.service.obterConteudoEad(this.turma.codigo));

  ionViewWillEnter(): void {
    this.aulas.ler();
  }

  protected resumir(texto: string | null | undefined, fim: string): string {
    return texto && texto.length > MAXIMO ? texto.slice(0, MAXIMO) + fim : (texto ?? '');
  }

  protected redirecionarDetalhe({ codigo }: ConteudoEad): void {
    void this.nav.navigateForward([features.eadAula.url, this.turma.codigo, codigo]);
  }
}
