import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { OrvCoreModule } from '../../../core/orv-core-module';
import { AvatarComponent } from './components/avatar/avatar.component';
import { CpfCnpjInputComponent } from './components/inputs/cpf-cnpj-input.component';
import { DateInputComponent } from './components/inputs/date-input.component';
import { EmailInputComponent } from './components/inputs/email-input.component';
import { InputComponent } from './components/inputs/input.component';
import { PhoneInputComponent } from './components/inputs/phone-input.component';
import { SelectInputComponent } from './components/inputs/select-input.component';
import { TextAreaInputComponent } from './components/inputs/text-area-input.component';
import { ValorInputComponent } from './components/inputs/valor-input.component';
import { ServerSideScrollerComponent } from './components/lista-paginada/server-side-scroller.component';
import { ImagemPadraoDirective } from './directives/imagem-padrao.directive';

/** The pieces that every screen may use in its template: `imports: [SharedModule, IonContent]`. */
export const SharedModule = [
  FormsModule,
  ReactiveFormsModule,
  ...OrvCoreModule,
  InputComponent,
  TextAreaInputComponent,
  EmailInputComponent,
  DateInputComponent,
  SelectInputComponent,
  CpfCnpjInputComponent,
  PhoneInputComponent,
  ValorInputComponent,
  ServerSideScrollerComponent,
  AvatarComponent,
  ImagemPadraoDirective,
] as const;
