import { computed, inject, signal } from '@angular/core';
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
  private readonly dados = inject(DataTempStorageService);
  private readonly nav = inject(Navegacao);
  private readonly visitantes = inject(CadastroVisitanteService);

  readonly atual = signal<Inicio | undefined>(undefined);
  readonly ehKids = computed(() => this.atual()?.origem === Origem.kids);
  readonly ehCulto = computed(() => this.atual()?.origem === Origem.Culto);
  readonly ehGrupo = computed(() => !this.ehKids() && !this.ehCulto());

  /** Call it at each entry. True means that another registration begins, and the form has to be emptied. */
  entrar(): boolean {
    const anterior = this.atual();
    const inicio = this.continuado() ?? this.novo();
    this.dados.lembrar(INICIO, inicio);
    this.atual.set(inicio);
    return inicio !== anterior;
  }

  sair(): void {
    this.visitantes.adicionarOrigemCadastro();
  }

  private continuado(): Inicio | undefined {
    const voltou = this.nav.voltou && !this.visitantes.obterOrigemCadastro();
    return voltou ? (this.dados.lembrado(INICIO) ?? this.atual()) : undefined;
  }

  private novo(): Inicio {
    const origem = this.visitantes.obterOrigemCadastro() ?? null;
    const { codCulto } = this.visitantes.obterCodLocalDecisao();
    return { origem, codLocalDecisao: origem === Origem.Culto ? (codCulto ?? null) : null };
  }
}
