import { Component, inject } from '@angular/core';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { KidsService } from '../kids.service';

/** What the volunteers wrote down about the person's children. */
@Component({
  selector: 'app-ocorrencia',
  imports: [SharedModule],
  template: `
    <ion-content>
      <app-titulo>Ocorrências</app-titulo>
      <div class="tela">
        @for (ocorrencia of ocorrencias.itens; track ocorrencia) {
          <div class="linha">
            <div class="linha-texto">
              <small class="linha-titulo">{{ ocorrencia.nomePessoa }}</small>
              <p>{{ ocorrencia.ocorrencia }}</p>
            </div>
          </div>
        }
        <app-situacao [de]="ocorrencias">Não existem ocorrências.</app-situacao>
      </div>
    </ion-content>
  `,
  styles: `
    p {
      margin: 4px 0 0;
      white-space: pre-line;
    }
  `,
})
export default class OcorrenciaComponent {
  private readonly kids = inject(KidsService);

  protected readonly ocorrencias = new ListaDaTela(() => this.kids.obterOcorrencia());

  constructor() {
    this.ocorrencias.ler();
  }
}
