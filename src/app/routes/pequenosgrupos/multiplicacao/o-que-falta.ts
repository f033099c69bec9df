export interface FormMultiplicacao {
  dataMultiplicacao: string;
  descricaoNovoPG: string | null;
  codigoNovoLider: number | null;
  codigoFuncaoNovoLider: number | null;
  isConcordo: boolean;
}

/** The message about the first field that is missing, or undefined when the form is complete. */
export function oQueFalta(form: FormMultiplicacao, participantes: string): string | undefined {
  const exigencias: [valor: unknown, falta: string][] = [
    [form.descricaoNovoPG, 'O campo nome do novo grupo é obrigatório.'],
    [form.codigoNovoLider, 'Selecione o novo líder desse grupo.'],
    [form.codigoFuncaoNovoLider, 'Selecione a função do novo líder.'],
    [form.isConcordo, 'É obrigatório marcar a opção que "Entendeu" o processo de multiplicação.'],
    [participantes, 'É obrigatório selecionar os Participantes que irão para novo Grupo.'],
  ];
  return exigencias.find(([valor]) => !valor)?.[1];
}
