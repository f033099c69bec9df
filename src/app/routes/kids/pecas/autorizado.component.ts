import { Component, input, output } from '@angular/core';
import { AvatarComponent } from '@app/shared/components/avatar/avatar.component';
import { KidsPessoaAutorizada } from '../entidades/kids-crianca';

/** Somebody who may collect a child, to be chosen by whoever hands it over. The code tells people of one name apart. */
@Component({
  selector: 'app-autorizado',
  imports: [AvatarComponent],
  template: `
    <button type="button" class="linha" (click)="escolher.emit()">
      <app-avatar [imgUrl]="pessoa().urlFoto" />
      <span class="linha-texto">
        <strong>{{ pessoa().nome }}</strong>
        <small>{{ pessoa().descParentesco }}</small>
        <small>Código {{ pessoa().codigo }}</small>
      </span>
      <i class="las la-sign-out-alt la-2x" aria-hidden="true"></i>
    </button>
  `,
})
export class AutorizadoComponent {
  readonly pessoa = input.required<KidsPessoaAutorizada>();
  readonly escolher = output<void>();
}
