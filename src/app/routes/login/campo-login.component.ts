import { afterNextRender, Component, input, viewChild, ViewEncapsulation } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { CampoComRotulo, grupoDoCampo } from '@app/shared/components/inputs/campo';

/** A field on the church's picture: an underline and nothing else. */
@Component({
  selector: 'app-campo-login',
  imports: [IonInput, ReactiveFormsModule],
  viewProviders: [grupoDoCampo(() => CampoLoginComponent)],
  encapsulation: ViewEncapsulation.None,
  template: `
    <ion-input
      class="campo-login"
      [id]="idCampo()"
      [attr.aria-label]="label()"
      [formControlName]="name()"
      [name]="name()"
      [type]="type()"
      [placeholder]="placeholder()"
      [attr.maxlength]="maxlength()"
      [autocomplete]="autocomplete()"
      [clearInput]="true"
      [clearOnEdit]="false"
    />
  `,
  styles: `
    ion-input.campo-login {
      --background: transparent;
      --color: var(--login-cor-fonte);
      --placeholder-color: var(--login-placeholder);
      --placeholder-opacity: 1;
      --padding-start: 4px;
      --padding-end: 4px;
      border-bottom: 2px solid var(--login-border-bottom);
      border-radius: 0;
      background: transparent;
      color: var(--login-cor-fonte);

      &.has-focus {
        border-bottom-width: 3px;
      }

      .input-clear-icon {
        color: inherit;
      }

      // The browser's own background of a filled-in field can't be overridden, only clipped away.
      input:-webkit-autofill {
        -webkit-text-fill-color: var(--login-cor-fonte);
        caret-color: var(--login-cor-fonte);
        background-clip: text;
      }
    }
  `,
})
export class CampoLoginComponent extends CampoComRotulo<string> {
  readonly idCampo = input.required<string>();
  readonly placeholder = input('');
  readonly type = input<'text' | 'password'>('text');
  readonly autocomplete = input<'username' | 'current-password'>('username');
  /**
   * Where typed and pasted text ends. The template sets it as an attribute: as a property, it would also make the form refuse
   * a longer text that a password manager fills in.
   */
  readonly maxlength = input<number | null>(null);

  private readonly campo = viewChild.required(IonInput);

  constructor() {
    super();
    afterNextRender(async () => {
      const nativo = await this.campo().getInputElement();
      const limpar = nativo.closest('ion-input')?.querySelector('.input-clear-icon');
      limpar?.setAttribute('aria-label', 'Limpar');
      limpar?.setAttribute('tabindex', '-1'); // Tab leads from the user's name to the password
    });
  }
}
