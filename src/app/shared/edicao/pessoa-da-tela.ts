import { inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { DadosPaginaPessoa, PessoaEntregueService } from '@app/shared/infra/navegacao/pessoa-entregue';

/**
 * Whose record a screen shows: the person whom another screen handed over, else the signed-in one.
 *
 * Create it as a field of the component, and let every `ionViewWillEnter` settle it anew: the page of an address
 * lives on, and a menu may open it for the member while it still shows somebody else.
 */
export class PessoaDaTela {
  private readonly pessoas = inject(PessoaEntregueService);
  private readonly contexto = inject(AppContextService);
  private readonly router = inject(Router);
  private readonly atual = signal<{ codigo: number; entregue?: DadosPaginaPessoa }>({ codigo: 0 });

  /** With `ficaAoVoltar`, whoever comes back to the screen finds the person whom they left there. */
  constructor(private readonly ficaAoVoltar = false) {}

  /** 0 before the first entry. */
  get codigo(): number {
    return this.atual().codigo;
  }

  /** What was handed over; nothing while a menu opened the screen. */
  get entregue(): DadosPaginaPessoa | undefined {
    return this.atual().entregue;
  }

  /** True when the screen now shows another person: nothing of the former one may stay. */
  entrar(): boolean {
    const anterior = this.codigo;
    // The own record stays read-only on the way back wherever it was.
    const fica = this.ficaAoVoltar || !this.entregue?.codigo;
    const entregue = this.pessoas.pessoaEntregue() ?? (fica && this.voltou() ? this.entregue : undefined);
    const codigo = Number(entregue?.codigo) > 0 ? Number(entregue?.codigo) : this.contexto.usuarioDados.codigo;
    this.atual.set({ codigo, entregue });
    return codigo !== anterior;
  }

  /** Back from another page, as opposed to a menu that asks for the screen. */
  private voltou(): boolean {
    const navegacao = this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation();
    return navegacao?.trigger === 'popstate';
  }
}
