import { computed, inject, signal } from '@angular/core';
import { OrigemCadastroVisitante as Origem } from '@app/shared/entidades/origem-cadastro-visitante';
import { DataTempStorageService, tipoDeRegistro } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { Navegacao } from '@app/shared/infra/navegacao/navegacao';
import { CadastroVisitanteService } from './cadastro-visitante.service';

interface Inicio {
  /** Any other origin than a worship service or the kids' area is a small group. */
  origem: number | null;
  /** Only who came to a worship service was there. */
  codLocalDecisao: number | null;
}

const INICIO = tipoDeRegistro<Inicio>();

/**
 * Where a registration was begun: there the visitor is saved, and there the screen goes back to. The origin is held for
 * the way to the screen only; whoever leaves the screen and comes back goes on with the same registration.
 */
export class InicioDoCadastro {
  private readonly dados = inject(DataTempStorageService);
  private readonly nav = inject(Navegacao);
  private readonly visitantes = inject(CadastroVisitanteService);

  readonly atual = signal<Inicio | undefined>(undefined);
  readonly ehKids = computed(() => this.atual()?.origem === Origem.kids);
  readonly ehCulto = computed(() => this.atual()?.origem === Origem.Culto);
  readonly ehGrupo = computed(() => !this.ehKids() && !this.ehCulto());

  /** True when another registration begins: nothing of the former one may stay. */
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
