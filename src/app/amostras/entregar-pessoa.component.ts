import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { features_membresia } from '../shared/infra/features/membresia';
import { PessoaEntregueService } from '../shared/infra/pessoa-entregue';

const { pessoaDados, perfil, fichaMedica } = features_membresia;

/** Hands a child over to the screens that show another person, as the lists of leaders and of the kids' area do. */
@Component({
  selector: 'app-amostra-entregar-pessoa',
  imports: [IonButton, IonContent],
  template: `
    <ion-content>
      <ion-button (click)="abrir(pessoaDados.url)">Ver Cadastro</ion-button>
      <ion-button (click)="abrir(perfil.alterarFoto.url)">Alterar Foto</ion-button>
      <ion-button (click)="abrir(fichaMedica.url)">Alterar ficha médica</ion-button>
    </ion-content>
  `,
})
export class AmostraEntregarPessoaComponent {
  protected readonly pessoaDados = pessoaDados;
  protected readonly perfil = perfil;
  protected readonly fichaMedica = fichaMedica;

  private readonly pessoas = inject(PessoaEntregueService);

  protected abrir(url: string): void {
    void this.pessoas.abrirPessoa(url, { codigo: 117, redirecionar: '/home' });
  }
}
