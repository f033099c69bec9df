import { HttpClient } from '@angular/common/http';
import { Component, inject } from '@angular/core';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { SharedModule } from '../shared/shared.module';

@Component({
  selector: 'app-amostra-presenca',
  imports: [SharedModule],
  template: `
    <ion-content>
      @for (pessoa of pessoas; track pessoa.codigo) {
        <div class="linha eventcard">
          <span class="linha-texto">
            <strong>{{ pessoa.nome }}</strong>
            <small>{{ pessoa.presenca ? 'Presente' : 'Falta' }}</small>
          </span>
          <app-chave-imediata
            [label]="pessoa.nome"
            [ligada]="pessoa.presenca"
            [gravando]="gravacao.emCurso(pessoa.codigo)"
            (mudou)="registrar(pessoa, $event)"
          />
        </div>
      }
    </ion-content>
  `,
})
export default class AmostraPresencaComponent {
  protected readonly gravacao = new Gravacao();
  protected readonly pessoas = [
    { codigo: 1, nome: 'Ana', presenca: true },
    { codigo: 2, nome: 'Davi', presenca: false },
  ];
  private readonly http = inject(HttpClient);

  protected registrar(pessoa: { codigo: number; presenca: boolean }, presenca: boolean): void {
    const pedido$ = this.http.post('/AmostraPresenca', { codigo: pessoa.codigo, presenca }, { responseType: 'text' });
    this.gravacao.executar(pedido$, pessoa.codigo).subscribe(() => (pessoa.presenca = presenca));
  }
}
