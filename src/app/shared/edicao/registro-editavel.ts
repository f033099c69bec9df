import { inject, signal } from '@angular/core';
import { defer, map, Observable } from 'rxjs';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { Escritas } from '@core/requests/escritas';
import { Leitura } from '@core/search/leitura';
import { registroOuFalha } from '@core/search/respostas';
import { ToastService } from '@app/shared/infra/dialogos/toast.service';
import { recusaFalha } from '@app/shared/infra/requisicoes/requisicoes';
import { Gravacao } from './gravacao';

interface Passos<T> {
  form: OrvFormGroup<object>;
  /** Reads all that the screen needs before it may write; join the requests where it takes several. */
  ler: () => Observable<T>;
  /** Puts what was read into the form and the lists. */
  mostrar: (lido: T) => void;
  gravar: () => Observable<unknown>;
  /** What the person reads after a successful write. */
  sucesso: string;
}

export const NAO_LIDO = 'Os dados ainda não foram carregados. Confira-os assim que aparecerem e salve novamente.';

const informado = (valor: unknown) => valor !== null && valor !== undefined && valor !== '';

/**
 * The record of an editing screen: read, changed, written back whole. A record that was never read is never
 * written, because an empty form would wipe what the service keeps.
 *
 * Create it as a field of the component, after the fields that its steps use.
 */
export class RegistroEditavel<T extends object | null> {
  readonly gravacao = new Gravacao();

  private readonly escritas = inject(Escritas);
  private readonly leitura = new Leitura(); // without `reler`: reading again by itself would wipe what was typed
  private readonly toast = inject(ToastService);
  /** True once the form was filled from the service, even if a later read has failed. */
  private readonly preenchido = signal(false);
  /** The form's values before the read. What differs from them at the answer was typed meanwhile, and stays. */
  private antes: Record<string, unknown>;

  constructor(private readonly passos: Passos<T>) {
    this.antes = { ...passos.form.getFormValue() };
  }

  get lido(): boolean {
    return !this.leitura.lendo && this.leitura.respondida;
  }

  // `vazia`, `carregando` and `falha` are for `<app-situacao sobre [de]="registro" />`, which stands above the form.
  readonly vazia = false;

  get carregando(): boolean {
    return this.leitura.lendo && !this.preenchido();
  }

  get falha(): unknown {
    return this.leitura.lendo || this.preenchido() ? undefined : this.leitura.erro;
  }

  reler(): void {
    this.ler();
  }

  /** Call it also when the person comes back to the same record: the service may hold newer data. */
  ler(): void {
    if (this.lido) {
      this.antes = { ...this.passos.form.getFormValue() };
    }
    const registro$ = this.escritas.depois(defer(() => this.passos.ler())).pipe(map(registroOuFalha), recusaFalha());
    this.leitura.perguntar(registro$, (lido) => this.receber(lido));
  }

  /** For a record of another person: nothing of the former one stays behind. */
  recomecar(): void {
    this.leitura.esquecer();
    this.preenchido.set(false);
    this.gravacao.soltar();
    this.passos.form.resetForm();
    this.antes = { ...this.passos.form.getFormValue() };
    this.ler();
  }

  salvar(): void {
    if (this.lido) {
      this.gravacao
        .executar(this.passos.gravar())
        .subscribe(() => void this.toast.showSuccessMessage(this.passos.sucesso));
      return;
    }
    void this.toast.error(NAO_LIDO);
    if (!this.leitura.lendo) {
      this.ler();
    }
  }

  private receber(lido: T): void {
    const digitado = this.digitadoDurante();
    this.passos.form.resetForm(); // a key that the service no longer sends must not come back with the next write
    this.passos.mostrar(lido);
    this.passos.form.updateFormGroup(digitado);
    this.preenchido.set(true);
  }

  /** The fields that the person filled in while the record was still on its way. */
  private digitadoDurante(): object {
    const mudou = ([nome, valor]: [string, unknown]) => informado(valor) && valor !== this.antes[nome];
    return Object.fromEntries(Object.entries(this.passos.form.getFormValue()).filter(mudou));
  }
}
