import { inject, signal } from '@angular/core';
import { diaDoCampo } from '@core/dates/orv-date.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { VisitanteEncontrado } from './cadastro-visitante.service';
import { Filho, formularioDoVisitante } from './visitante';

/** Holds a visitor and their children until they are saved. Create it as a field of the screen. */
export class FichaDoVisitante {
  readonly form = formularioDoVisitante();
  readonly filiacao = signal<Filho[]>([]);
  /** The existing person whose record will be changed, even when another name is typed over theirs. */
  readonly existente = signal<VisitanteEncontrado | undefined>(undefined);

  private readonly contexto = inject(AppContextService);

  /** Whether there is anything to save. An emptied field counts only for an existing person, whose record may have a value. */
  temDigitado(): boolean {
    const digitados = Object.values(this.form.formGroup.controls).filter(({ dirty }) => dirty);
    return !!this.filiacao().length || digitados.some(({ value }) => !!value || !!this.existente());
  }

  constructor() {
    this.esvaziar();
  }

  /**
   * Fills the form with an existing person's record. Typed text stays in fields that the record lacks, unless it was
   * typed for another existing person. The children stay: they may be typed before their guardian is found.
   */
  atualizarVisitante(visitante: VisitanteEncontrado): void {
    if (this.existente()) {
      this.esvaziar();
    }
    const { dataNascimento } = visitante;
    this.existente.set(visitante);
    this.form.updateFormGroup({
      ...visitante,
      ...(dataNascimento && { dataNascimento: diaDoCampo(dataNascimento) }),
      dataDecisao: new Date(),
      mostrarPesquisaNome: false,
    });
    Object.keys(visitante).forEach((campo) => this.form.formGroup.controls[campo]?.markAsPristine());
  }

  /** Takes the existing person out of the form. Fields that were typed over stay, and so do the children. */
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
