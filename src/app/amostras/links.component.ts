import { Component, signal } from '@angular/core';
import { SharedModule } from '../shared/shared.module';

/** The browser test writes the HTML and follows the links. */
@Component({
  selector: 'app-amostra-links',
  imports: [SharedModule],
  template: `
    <ion-content>
      <textarea aria-label="HTML" (input)="escrever($event)"></textarea>
      <div data-testid="texto" [innerHTML]="html() | safeHtml"></div>
      <ion-button target="_blank" [href]="endereco">Site do parceiro</ion-button>
      <iframe title="Página da igreja"></iframe>
    </ion-content>
  `,
})
export default class AmostraLinksComponent {
  protected readonly html = signal('');
  protected readonly endereco = 'https://parceiro.example/loja?a=1';

  protected escrever({ target }: Event): void {
    this.html.set((target as HTMLTextAreaElement).value);
  }
}
