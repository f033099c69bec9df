import { inject, signal } from '@angular/core';
import { diaDoCampo } from '@core/dates/orv-date.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { VisitanteEncontrado } from './cadastro-visitante.service';
import { Filho, formularioDoVisitante } from './visitante';

/** What a registration holds until it is saved: the visitor, and the children who come along. A field of the screen. */
export class FichaDoVisitante {
  readonly form = formularioDoVisitante();
  readonly filiacao = signal<Filho[]>([]);
  /** Whose record is changed, whatever name is typed over theirs. */
  readonly existente = signal<VisitanteEncontrado | undefined>(undefined);

  private readonly contexto = inject(AppContextService);

  recomecar(): void {
    this.filiacao.set([]);
    this.esvaziar();
  }

  /** What was typed stays where the person's record says nothing; another person's record leaves with them. */
  atualizarVisitante(visitante: VisitanteEncontrado): void {
    if (this.existente()) {
      this.recomecar();
    }
    const { dataNascimento } = visitante;
    this.existente.set(visitante);
    this.filiacao.set([]);
    this.form.updateFormGroup({
      ...visitante,
      ...(dataNascimento && { dataNascimento: diaDoCampo(dataNascimento) }),
      dataDecisao: new Date(),
      mostrarPesquisaNome: false,
    });
    Object.keys(visitante).forEach((campo) => this.form.formGroup.controls[campo]?.markAsPristine());
  }

  /** The record leaves; what was typed over it stays, and so do the children. */
  soltarExistente(): void {
    const controles = Object.entries(this.form.formGroup.controls);
    this.esvaziar(controles.filter(([, { dirty }]) => dirty).map(([campo]) => campo));
  }

  private esvaziar(ignoreProperties: string[] = []): void {
    const agora = new Date();
    this.existente.set(undefined);
    this.form.resetForm({ ignoreProperties });
    this.form.updateFormGroup({
      codIgreja: this.contexto.usuarioDados.codIgreja,
      dataCadastro: agora,
      dataDecisao: agora,
    });
  }
}
