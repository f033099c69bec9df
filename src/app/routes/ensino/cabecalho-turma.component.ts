import { Component, input } from '@angular/core';
import { TituloComponent } from '@app/shared/components/titulo/titulo.component';
import { EnsinoActionSheetComponent } from './ensino-action-sheet.component';
import { DadosTurma } from './registros';

/** With what every screen of a class begins: `<app-cabecalho-turma tela="NOTAS" [turma]="turma.atual()" />`. */
@Component({
  selector: 'app-cabecalho-turma',
  imports: [EnsinoActionSheetComponent, TituloComponent],
  template: `
    @if (turma(); as turma) {
      <app-titulo>
        {{ turma.descEnsinoTurma }} - {{ tela() }}
        <app-ensino-action-sheet ngProjectAs="button" [turma]="turma" />
      </app-titulo>
    } @else {
      <app-titulo />
    }
  `,
})
export class CabecalhoTurmaComponent {
  /** Lessons can be opened by their address alone: then the title of their menu entry stands here. */
  readonly turma = input.required<DadosTurma | undefined>();
  readonly tela = input.required<string>();
}
