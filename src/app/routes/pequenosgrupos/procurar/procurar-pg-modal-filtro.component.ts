import { Component, computed, inject } from '@angular/core';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { KeysPipe } from '@core/enums/orv-enum';
import { itensDaLista } from '@core/enums/select-item-selecao';
import { DiaSemana } from '../entidades/dia-semana';
import { fecharModal } from '@app/shared/infra/dialogos/fechar-modal';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { FiltroMapaPG } from '../encontros';
import { PequenosGruposService } from '../pequenosgrupos.service';

/** The filters of the search for a group. The form always opens empty, even while filters are in force. */
@Component({
  selector: 'app-procurar-pg-modal-filtro',
  imports: [SharedModule],
  template: `
    <app-cabecalho-modal titulo="Filtrar Grupos" (fechar)="fechar()" />
    <ion-content>
      <orv-form class="tela sem-perda" [formGroup]="form.formGroup" (orvSubmit)="salvarOcorrencia()">
        <app-input name="nomeLider" label="Nome do Líder" />
        <app-select-input
          name="diaSemana"
          label="Dia do Encontro"
          placeholder="Qualquer dia"
          [itens]="dias"
          [showEmptyOption]="true"
          [emptyOptionValue]="-1"
        />
        <app-input name="descPg" label="Nome do Grupo" />
        <app-input name="descBairro" label="Bairro" />
        <app-input name="descCidade" label="Cidade" />
        <app-situacao sobre [de]="perfis">Nenhum perfil foi encontrado.</app-situacao>
        <app-select-input name="descPerfil" label="Perfil" placeholder="Selecione" [itens]="itensPerfil()" />
        <ion-button type="submit" expand="block" class="btn-fill-titulo">
          <i class="las la-check la-md mr-2" aria-hidden="true"></i>Procurar
        </ion-button>
      </orv-form>
    </ion-content>
  `,
})
export class ProcurarPgModalFiltroComponent {
  readonly fechar = fecharModal<FiltroMapaPG & { escolheuFiltros: boolean }>();

  protected readonly form = new OrvFormGroup<{ [campo in keyof FiltroMapaPG]: FiltroMapaPG[campo] | null }>({
    nomeLider: new InitControl(''),
    diaSemana: new InitControl(null),
    descPg: new InitControl(''),
    descBairro: new InitControl(''),
    descCidade: new InitControl(''),
    descPerfil: new InitControl(''),
  });
  protected readonly dias = inject(KeysPipe).transform(DiaSemana);
  protected readonly itensPerfil = computed(() => itensDaLista(this.perfis.valor, 'descricao', 'descricao'));

  private readonly service = inject(PequenosGruposService);
  protected readonly perfis = new ListaDaTela(() => this.service.obterPerfilPg());

  constructor() {
    this.perfis.ler();
  }

  protected salvarOcorrencia(): void {
    const { nomeLider, descPg, descCidade, descBairro, descPerfil, diaSemana } = this.form.getRawFormValue();
    this.fechar({
      nomeLider: nomeLider?.trimEnd() ?? '',
      descPg: descPg?.trimEnd() ?? '',
      descCidade: descCidade?.trimEnd() ?? '',
      descBairro: descBairro?.trimEnd() ?? '',
      descPerfil: descPerfil ?? '',
      diaSemana: diaSemana ?? -1, // not `||`, because Sunday is 0
      escolheuFiltros: true,
    });
  }
}
