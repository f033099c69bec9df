import { Component } from '@angular/core';
import { FolhaAjudaComponent } from '../folha-ajuda/folha-ajuda.component';

@Component({
  selector: 'app-help-modal-privacidade',
  imports: [FolhaAjudaComponent],
  template: `
    <app-folha-ajuda titulo="Privacidade">
      <strong>Notificações</strong>
      <p>Para ser avisado sobre publicações e comentários é necessario que as opções de notificação estejam ativas.</p>
      <strong>O que podemos divulgar?</strong>
      <p>
        Marcando as opções de permissões, o App irá divulgar as informações descritas no campo: "Posso ser útil?". Você
        poderá limitar as informações que deseja divulgar selecionado as opções desejadas na tela.
      </p>
    </app-folha-ajuda>
  `,
})
export class HelpModalPrivacidadeComponent {}
