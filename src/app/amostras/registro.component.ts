import { HttpClient } from '@angular/common/http';
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { Gravacao } from '@app/shared/edicao/gravacao';
import { fecharTela } from '@app/shared/infra/navegacao/fechar-tela';
import { registroRecebido } from '@app/shared/infra/navegacao/registro-recebido';
import { CULTO } from './registros.component';

/** The screen of one record: a note on it is written, and the screen closes. */
@Component({
  selector: 'app-amostra-registro',
  imports: [IonContent],
  template: `
    <ion-content>
      <h1>{{ culto.nome }}</h1>
      <input #campo aria-label="Observação" [value]="observacao()" (input)="observacao.set(campo.value)" />
      <button type="button" (click)="salvar()">Salvar</button>
      <button type="button" (click)="nav.pop()">Voltar</button>
      <button type="button" (click)="nav.navigateForward('/amostras/registros')">Cultos</button>
    </ion-content>
  `,
})
export default class AmostraRegistroComponent {
  protected readonly culto = registroRecebido(CULTO, '/amostras/registros');
  protected readonly observacao = signal('');
  protected readonly nav = inject(NavController);
  private readonly http = inject(HttpClient);
  private readonly gravacao = new Gravacao();
  private readonly fechar = fecharTela();

  protected salvar(): void {
    this.gravacao
      .executar(this.http.post('ObterToken', null, { responseType: 'text' }))
      .subscribe(() => void this.fechar());
  }
}
