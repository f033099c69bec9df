import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { Acontecimento, TimelineService } from './timeline.service';

/** The history of a person in the church: of the one in the address, else of the signed-in one. */
@Component({
  selector: 'app-timeline',
  imports: [SharedModule],
  templateUrl: './timeline.component.html',
  styleUrl: './timeline.component.scss',
})
export default class TimelineComponent {
  private readonly service = inject(TimelineService);
  private readonly codPessoa =
    Number(inject(ActivatedRoute).snapshot.paramMap.get('codPessoa')) || inject(AppContextService).usuarioDados.codigo;

  protected readonly listaCurriculo = new ListaDaTela(() => this.service.obterListaCurriculo(this.codPessoa));

  constructor() {
    this.listaCurriculo.ler();
  }

  /** The application's icon set has the same names as the service's, under another prefix. */
  protected icone({ icon }: Acontecimento): string {
    return icon?.replace('fa-', 'las la-') ?? '';
  }
}
