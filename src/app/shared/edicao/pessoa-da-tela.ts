import { ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationSkipped, Router } from '@angular/router';
import { filter } from 'rxjs';
import { AppContextService } from '@app/shared/infra/app-context.service';
import { DadosPaginaPessoa, PessoaEntregueService } from '@app/shared/infra/pessoa-entregue';

/**
 * Whose record a screen of the member's record shows: the person whom another screen handed over, else the
 * signed-in one. It is settled anew on every entry, because the page of an address lives on: a menu may open it
 * again for the member while it still shows somebody else.
 *
 * Create it as a field of the component; `aoEntrar` hears whether the person is another one than before.
 */
export class PessoaDaTela {
  private readonly pessoas = inject(PessoaEntregueService);
  private readonly contexto = inject(AppContextService);
  private readonly atual = signal<DadosPaginaPessoa | undefined>(undefined);
  private emTela = false;
  private ultimoCodigo?: number;

  constructor(private readonly aoEntrar: (outraPessoa: boolean) => void) {
    const { nativeElement: pagina } = inject<ElementRef<HTMLElement>>(ElementRef);
    pagina.addEventListener('ionViewWillEnter', () => this.entrar());
    pagina.addEventListener('ionViewWillLeave', () => (this.emTela = false));
    // The address on view was opened once more: the page hears of no entry.
    inject(Router)
      .events.pipe(
        filter((evento) => evento instanceof NavigationSkipped && this.emTela),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.entrar());
  }

  /** What was handed over; nothing while the screen shows the signed-in person. */
  get entregue(): DadosPaginaPessoa | undefined {
    return this.atual();
  }

  get codigo(): number {
    const codigo = Number(this.entregue?.codigo);
    return codigo > 0 ? codigo : this.contexto.usuarioDados.codigo;
  }

  /** False once the person has moved on; answers that would open another screen come too late then. */
  get aVista(): boolean {
    return this.emTela;
  }

  private entrar(): void {
    this.emTela = true;
    this.atual.set(this.pessoas.pessoaEntregue());
    const outraPessoa = this.codigo !== this.ultimoCodigo;
    this.ultimoCodigo = this.codigo;
    this.aoEntrar(outraPessoa);
  }
}
