import { Component, inject, signal } from '@angular/core';
import { fitnessOutline, medicalOutline, medkitOutline } from 'ionicons/icons';
import { forkJoin } from 'rxjs';
import { itensDaLista, SelectItemSelecao } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { codigosSelecionados, ItemSelecao } from '@app/shared/components/itens-selecao/itens-selecao.component';
import { Marcas } from '@app/shared/edicao/marcas';
import { PessoaDaTela } from '../pessoa-da-tela';
import { RegistroEditavel } from '@app/shared/edicao/registro-editavel';
import { SharedModule } from '../../../shared/shared.module';
import { FichaMedica, FichaMedicaService } from './ficha-medica.service';

@Component({
  selector: 'app-ficha-medica',
  imports: [SharedModule],
  templateUrl: './ficha-medica.component.html',
})
export default class FichaMedicaComponent {
  protected readonly abas = [
    { texto: 'Necessidades Especiais', icone: medkitOutline },
    { texto: 'Problemas Crônicos/Alergias', icone: medicalOutline },
    { texto: 'Saúde/Medicamentos', icone: fitnessOutline },
  ];
  protected readonly filtroSelecionado = signal(0);
  protected readonly deficiencias = new Marcas<ItemSelecao>(({ codigo }) => codigo);
  protected readonly problemas = new Marcas<ItemSelecao>(({ codigo }) => codigo);
  protected readonly planoDeSaudeItens = signal<SelectItemSelecao[] | undefined>(undefined);
  protected readonly orvFormGroup = new OrvFormGroup<FichaMedica>({
    codPlanoDeSaude: new InitControl(),
    remedio: new InitControl(),
  });

  private readonly service = inject(FichaMedicaService);

  protected readonly pessoa = new PessoaDaTela('Esta é a sua própria ficha médica.');
  protected readonly registro = new RegistroEditavel({
    trava: `ficha médica ${this.pessoa.codigo}`,
    form: this.orvFormGroup,
    ler: () =>
      forkJoin({
        ficha: this.service.obterFichaMedica(this.pessoa.codigo),
        deficiencias: this.service.obterListaDeficiencia(this.pessoa.codigo),
        problemas: this.service.obterListaProblemaDeSaude(this.pessoa.codigo),
        planos: this.service.obterComboPlanoDeSaude(),
      }),
    mostrar: ({ ficha, deficiencias, problemas, planos }) => {
      this.deficiencias.receber(deficiencias ?? []);
      this.problemas.receber(problemas ?? []);
      this.planoDeSaudeItens.set(itensDaLista(planos, 'codigo', 'descricao'));
      return ficha;
    },
    marcas: [this.deficiencias, this.problemas],
    gravar: () => this.service.salvarFichaMedica(this.entidade),
    sucesso: 'Salvo com sucesso...',
  });

  constructor() {
    this.registro.ler();
  }

  /** A field without a value is left out of what is sent. */
  private get entidade(): FichaMedica {
    const ficha = this.orvFormGroup.getFormValue();
    return {
      ...ficha,
      codPlanoDeSaude: ficha.codPlanoDeSaude ?? undefined,
      remedio: ficha.remedio ?? undefined,
      itensDeficiencia: codigosSelecionados(this.deficiencias.itens, ficha.itensDeficiencia),
      itensProblemaSaude: codigosSelecionados(this.problemas.itens, ficha.itensProblemaSaude),
    };
  }
}
