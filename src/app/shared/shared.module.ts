import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { OrvCoreModule } from '../../../core/orv-core-module';
import { AbasComponent } from './components/abas/abas.component';
import { AvatarComponent } from './components/avatar/avatar.component';
import { CampoBuscaComponent } from './components/campo-busca/campo-busca.component';
import { CarrosselComponent } from './components/carrossel/carrossel.component';
import { SlideComponent } from './components/carrossel/slide.component';
import { ChaveImediataComponent } from './components/chave-imediata/chave-imediata.component';
import { ComAjudaComponent } from './components/com-ajuda/com-ajuda.component';
import { GuiasComponent } from './components/guias/guias.component';
import { CepInputComponent } from './components/inputs/cep-input.component';
import { CabecalhoModalComponent } from './components/cabecalho-modal/cabecalho-modal.component';
import { ChaveInputComponent } from './components/inputs/chave-input.component';
import { CodigosDirective } from './components/inputs/codigos.directive';
import { CpfCnpjInputComponent } from './components/inputs/cpf-cnpj-input.component';
import { DateInputComponent } from './components/inputs/date-input.component';
import { EmailInputComponent } from './components/inputs/email-input.component';
import { HoraInputComponent } from './components/inputs/hora-input.component';
import { InputComponent } from './components/inputs/input.component';
import { PhoneInputComponent } from './components/inputs/phone-input.component';
import { SelectInputComponent } from './components/inputs/select-input.component';
import { SubstituivelDirective } from './components/inputs/substituivel.directive';
import { TextAreaInputComponent } from './components/inputs/text-area-input.component';
import { ValorInputComponent } from './components/inputs/valor-input.component';
import { ItensSelecaoComponent } from './components/itens-selecao/itens-selecao.component';
import { ContentTemplateDirective, GroupTemplateDirective } from './components/lista-paginada/modelos';
import { ServerSideScrollerComponent } from './components/lista-paginada/server-side-scroller.component';
import { CircularProgressiveBarComponent } from './components/progresso/circular-progressive-bar.component';
import { SituacaoComponent } from './components/situacao/situacao.component';
import { TituloComponent } from './components/titulo/titulo.component';
import { ValoresCategoriaComponent } from './components/valores-categoria/valores-categoria.component';
import { ExternalLinkDirective } from './directives/external-link.directive';
import { ExternalLinkIFrameDirective } from './directives/external-link-iframe.directive';
import { ExternalLinkInnerHTMLDirective } from './directives/external-link-inner-html.directive';
import { ImagemPadraoDirective } from './directives/imagem-padrao.directive';
import { ParallaxDirective } from './directives/parallax.directive';
import { PesquisaPipe } from './pipes/pesquisa.pipe';
import { PorcentoPipe } from './pipes/porcento.pipe';
import { SplitPipe } from './pipes/split.pipe';

/** The pieces that every screen may use in its template: `imports: [SharedModule]`. */
export const SharedModule = [
  FormsModule,
  ReactiveFormsModule,
  ...OrvCoreModule,
  IonButton,
  IonContent,
  IonFooter,
  InputComponent,
  SubstituivelDirective,
  CodigosDirective,
  TextAreaInputComponent,
  EmailInputComponent,
  DateInputComponent,
  HoraInputComponent,
  SelectInputComponent,
  CpfCnpjInputComponent,
  PhoneInputComponent,
  ValorInputComponent,
  CepInputComponent,
  ChaveInputComponent,
  ChaveImediataComponent,
  ServerSideScrollerComponent,
  ContentTemplateDirective,
  GroupTemplateDirective,
  CampoBuscaComponent,
  SituacaoComponent,
  ValoresCategoriaComponent,
  CarrosselComponent,
  SlideComponent,
  AvatarComponent,
  CircularProgressiveBarComponent,
  ImagemPadraoDirective,
  ParallaxDirective,
  ExternalLinkDirective,
  ExternalLinkIFrameDirective,
  ExternalLinkInnerHTMLDirective,
  PesquisaPipe,
  PorcentoPipe,
  SplitPipe,
  AbasComponent,
  GuiasComponent,
  ComAjudaComponent,
  TituloComponent,
  CabecalhoModalComponent,
  ItensSelecaoComponent,
] as const;
