import { Component } from '@angular/core';
import { FolhaAjudaComponent } from '../folha-ajuda/folha-ajuda.component';

@Component({
  selector: 'app-help-modal-divulgacao-profissao',
  imports: [FolhaAjudaComponent],
  template: `
    <app-folha-ajuda titulo="Privacidade">
      <strong>Posso ser útil?</strong>
      <p>
        Para permitir que sua profissão seja divulgada no portal para sua comunidade, marcando essa opção sugerimos
        também que marque os campos acima que deseja divulgar, como: Nome da empresa, profissão e os telefones para
        contato. Você pode descrever com detalhes o que você faz profissionalmente no campo acima Descreva o que você
        faz profissionalmente
      </p>
    </app-folha-ajuda>
  `,
})
export class HelpModalDivulgacaoProfissaoComponent {}
