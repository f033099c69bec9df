export interface FormMultiplicacao {
  dataMultiplicacao: string;
  descricaoNovoPG: string | null;
  codigoNovoLider: number | null;
  codigoFuncaoNovoLider: number | null;
  isConcordo: boolean;
}

/** The first thing without which a group can't be multiplied. */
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
