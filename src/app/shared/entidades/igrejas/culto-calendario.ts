/** One worship service on one day, as the service lists them. */
export interface CultoCalendario {
  codigo: number;
  dataCelebracao: string;
  horaInicial: string;
  cultoDescricao: string;
  nomeIgreja?: string | null;
  descricao?: string | null;
}
