import { inject, signal } from '@angular/core';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { DataTempStorageService } from '@app/shared/infra/navegacao/data-temp-storage.service';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { Navegacao } from '@app/shared/infra/navegacao/navegacao';
import { DadosPaginaPessoa, PESSOA } from '@app/shared/infra/navegacao/pessoa-entregue';

/**
 * Whose record a screen shows: the person whom another screen handed over, else the signed-in one.
 *
 * Create it as a field of the component, and let every `ionViewWillEnter` settle it anew: the page of an address
 * lives on, and a menu may open it for the member while it still shows somebody else.
 */
export class PessoaDaTela {
  private readonly dados = inject(DataTempStorageService);
  private readonly contexto = inject(AppContextService);
  private readonly nav = inject(Navegacao);
  private readonly toast = inject(ToastService);
  private readonly atual = signal<{ codigo: number; entregue?: DadosPaginaPessoa }>({ codigo: 0 });

  /** With `ficaAoVoltar`, whoever comes back to the screen finds the person whom they left there. */
  constructor(private readonly ficaAoVoltar = false) {}

  /** 0 before the first entry. */
  get codigo(): number {
    return this.atual().codigo;
  }

  /** What another screen handed over; undefined when a menu opened this one. */
  get entregue(): DadosPaginaPessoa | undefined {
    return this.atual().entregue;
  }

  /**
   * True when the screen now shows another person: nothing of the former one may stay. `aviso` tells people that the
   * record is their own now: the two look alike, and they might go on writing about the other person.
   */
  entrar(aviso?: string): boolean {
    const anterior = this.codigo;
    const antes = this.nav.voltou ? (this.dados.lembrado(PESSOA) ?? this.entregue) : undefined;
    // A hand-over without a code means the person's own record, maybe read-only: it holds on the way back.
    const fica = this.ficaAoVoltar || !antes?.codigo;
    const entregue = this.dados.receber(PESSOA) ?? (fica ? antes : undefined);
    this.dados.lembrar(PESSOA, entregue);
    const codigo = Number(entregue?.codigo) > 0 ? Number(entregue?.codigo) : this.contexto.usuarioDados.codigo;
    this.atual.set({ codigo, entregue });
    const visto = anterior || antes?.codigo;
    if (aviso && visto && visto !== codigo && !entregue?.codigo) {
      void this.toast.showNotificationMessage(aviso);
    }
    return codigo !== anterior;
  }
}
