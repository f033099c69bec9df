/** The enrolments in a group or a ministry that wait for a leader's release. */
export interface Pendencias {
  quantidadeAguardandoLiberacao?: number | null;
  /** How long the first of them has waited. */
  diasAguardando?: number | null;
}
