import { OrvDatePipe } from './dates/orv-date.pipe';
import { OrvFormComponent } from './forms/orv-form.component';
import {
  OrvInputCpfCnpjValidation,
  OrvInputEmailValidation,
  OrvInputNumeroValidation,
  OrvInputTelefoneValidation,
} from './forms/validacao-inputs';
import { SafeHtmlPipe } from './html/safe-html.pipe';
import { OrvSearchComponent } from './search/orv-search.component';

/** What the core library offers to templates. */
export const OrvCoreModule = [
  OrvFormComponent,
  OrvSearchComponent,
  OrvDatePipe,
  SafeHtmlPipe,
  OrvInputCpfCnpjValidation,
  OrvInputEmailValidation,
  OrvInputNumeroValidation,
  OrvInputTelefoneValidation,
] as const;
