import { Component, inject, input } from '@angular/core';
import { comMais, LinkNavigationService } from '@app/shared/infra/arquivos/link-navigation.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';

/**
 * The line of a card with the two ways to reach somebody, WhatsApp and phone; the number that is dialled may differ
 * from the one that is shown: `<app-contatos [celular]="p.celular" [whatsapp]="p.celularWhatsApp" [telefone]="p.telefone" />`
 */
@Component({
  selector: 'app-contatos',
  template: `
    @if (celular(); as numero) {
      <button type="button" class="whatsapp" (click)="abrirLink(whatsapp() || numero)">
        <i class="lab la-whatsapp" role="img" aria-label="WhatsApp"></i>{{ celularComMascara() || numero }}
      </button>
    } @else {
      <button type="button" class="vazio" (click)="naoInformado('Celular')">
        <i class="lab la-whatsapp" role="img" aria-label="Celular"></i>Não informado
      </button>
    }
    @if (telefone(); as numero) {
      <a class="telefone" [href]="'tel:' + numero" (click)="$event.preventDefault(); ligar(numero)">
        <i class="las la-phone" role="img" aria-label="Telefone"></i>{{ telefoneComMascara() || numero }}
      </a>
    } @else {
      <button type="button" class="vazio" (click)="naoInformado('Telefone')">
        <i class="las la-phone" role="img" aria-label="Telefone"></i>Não informado
      </button>
    }
  `,
  styleUrl: './contatos.component.scss',
})
export class ContatosComponent {
  readonly celular = input<string | null>();
  readonly celularComMascara = input<string | null>();
  readonly whatsapp = input<string | null>();
  readonly telefone = input<string | null>();
  readonly telefoneComMascara = input<string | null>();

  private readonly link = inject(LinkNavigationService);
  private readonly toast = inject(ToastService);

  protected abrirLink(celular: string): void {
    this.link.openWhatsapp(comMais(celular, this.celular()));
  }

  protected ligar(telefone: string): void {
    this.link.ligar(telefone);
  }

  protected naoInformado(texto: string): void {
    void this.toast.showNotificationMessage(`${texto} não informado.`);
  }
}
