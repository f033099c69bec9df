import { inject } from '@angular/core';
import { OrigemCadastroVisitante as Origem } from '@app/shared/entidades/origem-cadastro-visitante';
import { DataTempStorageService, tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { Navegacao } from '@app/shared/infra/navegacao/navegacao';
import { CadastroVisitanteService } from './cadastro-visitante.service';

interface Inicio {
  /** A value of `OrigemCadastroVisitante`. Any but `Culto` and `kids` stands for a small group. */
  origem: number | null;
  /** The worship service at which the visitor was; null for the other origins. */
  codLocalDecisao: number | null;
}

const INICIO = tipoDeRegistro<Inicio>();

/**
 * From where a registration was opened: this decides where the visitor is saved, and where the screen leads back to. A
 * person who leaves the screen and comes back goes on with the same registration.
 */
export class InicioDoCadastro {
  readonly atual: Inicio;
  readonly ehKids: boolean;
  readonly ehCulto: boolean;
  readonly ehGrupo: boolean;

  private readonly visitantes = inject(CadastroVisitanteService);

  constructor() {
    const dados = inject(DataTempStorageService);
    const origem = this.visitantes.obterOrigemCadastro() ?? null;
    const { codCulto } = this.visitantes.obterCodLocalDecisao();
    const anterior = inject(Navegacao).voltou && !origem ? dados.lembrado(INICIO) : undefined;
    this.atual = anterior ?? { origem, codLocalDecisao: origem === Origem.Culto ? (codCulto ?? null) : null };
    dados.lembrar(INICIO, this.atual);
    this.ehKids = this.atual.origem === Origem.kids;
    this.ehCulto = this.atual.origem === Origem.Culto;
    this.ehGrupo = !this.ehKids && !this.ehCulto;
  }

  /** Call it when the page is left: the next registration may begin elsewhere. */
  sair(): void {
    this.visitantes.adicionarOrigemCadastro();
  }
}
