import { JsonPipe } from '@angular/common';
import { Component, computed, signal } from '@angular/core';
import { Validators } from '@angular/forms';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { InitArray, InitControl, InitGroup } from '@core/forms/descricoes';
import { OrvFormGroup, Registro } from '@core/forms/orv-form-group';
import { convertToNumberCurrency } from '@core/masks/valor';
import { SharedModule } from '../shared/shared.module';

const VAZIOS = [
  ...['numero', 'travado', 'email', 'dataNascimento', 'encontro', 'cpf', 'celular'],
  ...['valor', 'cep', 'endereco', 'cidade', 'observacao'],
];

interface Filho {
  nome?: string;
  valor?: number;
}

@Component({
  selector: 'app-amostra-campos',
  imports: [JsonPipe, SharedModule],
  template: `
    <ion-content class="ion-padding">
      <orv-form
        [formGroup]="form.formGroup"
        [enableSubmitEvents]="true"
        [showValidationSummaryForControlErrors]="true"
        (orvSubmit)="enviado.set(form.getFormValue()); $event.orvForm.onSubmitEnd()"
      >
        <app-input name="nome" label="Nome completo" placeholder="Como no documento" />
        <app-input name="numero" label="Número" type="number" />
        <app-input name="travado" label="Não editável" [disabled]="true" />
        <app-email-input name="email" label="E-mail" />
        <app-date-input name="dataNascimento" label="Data de nascimento" />
        <app-date-input name="encontro" label="Data do encontro" />
        <app-select-input name="igreja" label="Igreja" placeholder="Escolha" [itens]="igrejas()" />
        <app-select-input name="resposta" label="Frequenta a escola bíblica?" [itens]="respostas" manterValor />
        <app-select-input name="sexo" label="Sexo" [itens]="sexos" [showEmptyOption]="true" />
        <app-cpf-cnpj-input name="cpf" label="CPF" ovType="cpf" />
        <app-phone-input name="celular" label="Celular" />
        <app-phone-input name="recado" label="Recado" />
        <app-valor-input name="valor" label="Oferta" />
        <p data-testid="quantia">{{ quantia() }}</p>
        <app-cep-input name="cep" />
        <app-input name="endereco" label="Endereço" />
        <app-input name="cidade" label="Cidade" />
        <app-text-area-input
          name="observacao"
          label="Observação com um rótulo comprido que precisa de mais de uma linha"
        />
        <div formArrayName="filhos">
          @for (filho of filhos.controls; track filho; let indice = $index) {
            <div [formGroupName]="indice">
              <app-input name="nome" [label]="'Nome do filho ' + (indice + 1)" />
              <app-valor-input name="valor" [label]="'Valor do filho ' + (indice + 1)" />
            </div>
          }
        </div>
        <ion-button type="submit" expand="block" class="btn-fill-titulo">Salvar</ion-button>
      </orv-form>
      <ion-button (click)="chegarIgrejas()">Chegar igrejas</ion-button>
      <ion-button (click)="igrejas.set([])">Tirar igrejas</ion-button>
      <ion-button (click)="chegarFilho()">Chegar filho</ion-button>
      <ion-button (click)="escrever()">Escrever valores</ion-button>
      <pre data-testid="enviado">{{ enviado() | json }}</pre>
    </ion-content>
  `,
})
export default class AmostraCamposComponent {
  protected readonly form = new OrvFormGroup({
    ...Object.fromEntries(VAZIOS.map((nome) => [nome, new InitControl()])),
    nome: new InitControl('', [Validators.required]),
    igreja: new InitControl(2),
    resposta: new InitControl('Às vezes'),
    sexo: new InitControl(0),
    recado: new InitControl('3333-4444 ou (11) 98888-7777'),
    filhos: new InitArray(
      (filho: Filho = {}) => new InitGroup({ nome: new InitControl(filho.nome), valor: new InitControl(filho.valor) }),
    ),
  });
  protected readonly filhos = this.form.itens('filhos');
  protected readonly quantia = computed(() => convertToNumberCurrency(this.form.getValue('valor') as string));
  protected readonly igrejas = signal<SelectItemSelecao[]>([]);
  protected readonly sexos = ['MASCULINO', 'FEMININO'].map((sexo) => new SelectItemSelecao(sexo, sexo));
  protected readonly respostas = ['Sim', 'Não'].map((resposta) => new SelectItemSelecao(resposta, resposta));
  protected readonly enviado = signal<Registro | undefined>(undefined);

  constructor() {
    this.form.updateFormGroup({ travado: 'fica como está', filhos: [{ nome: 'Davi', valor: 12.5 }, {}] });
  }

  protected chegarIgrejas(): void {
    this.igrejas.set(['Sede', 'Jardim das Flores'].map((nome, indice) => new SelectItemSelecao(indice + 1, nome)));
  }

  /** Adds to the list a second later, like an answer that arrives while somebody types. */
  protected chegarFilho(): void {
    const filhos = this.form.getValue('filhos') as Filho[];
    setTimeout(() => this.form.updateFormGroup({ filhos: [...filhos, { nome: 'Rute' }] }), 1000);
  }

  protected escrever(): void {
    this.form.updateFormGroup({
      celular: '+5511988887777',
      cpf: '52998224725',
      valor: 1234.5,
      filhos: [{ nome: 'Davi', valor: 0 }],
      dataNascimento: '1919-08-14T00:00:00.000Z',
    });
  }
}
