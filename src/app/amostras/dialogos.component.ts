import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Subject, switchMap, timer } from 'rxjs';
import { DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { SharedModule } from '../shared/shared.module';

@Component({
  selector: 'app-amostra-dialogos',
  imports: [SharedModule],
  template: `
    <ion-content>
      <ion-button (click)="perguntar('Sair do grupo?')">Perguntar</ion-button>
      <ion-button (click)="perguntar('Remover Ana?'); perguntar('Remover Bia?')">Perguntar duas coisas</ion-button>
      <ion-button (click)="oferecer(1); oferecer(2)">Oferecer a dois</ion-button>
      <ion-button (click)="buscas.next(20)">Buscar uma vez</ion-button>
      <ion-button (click)="buscas.next(20); buscas.next(10)">Buscar duas vezes</ion-button>
      <output>{{ respostas().join(', ') }} {{ achado() }}</output>
    </ion-content>
  `,
})
export default class AmostraDialogosComponent {
  protected readonly respostas = signal<string[]>([]);
  protected readonly buscas = new Subject<number>();
  protected readonly achado = toSignal(
    this.buscas.pipe(switchMap((espera) => this.dialogo.ocupado('Buscando...', timer(espera)))),
  );

  private readonly dialogo = inject(DialogoService);

  protected async perguntar(pergunta: string): Promise<void> {
    this.responder(`${pergunta} ${await this.dialogo.confirmar(pergunta)}`);
  }

  protected oferecer(quem: number): void {
    void this.dialogo.acoes('O que deseja fazer?', [
      { texto: 'Ver arquivo', acao: () => this.responder(`ver ${quem}`) },
      { texto: 'Cancelar', papel: 'cancel', acao: () => this.responder(`cancelar ${quem}`) },
    ]);
  }

  private responder(resposta: string): void {
    this.respostas.update((antes) => [...antes, resposta]);
  }
}
