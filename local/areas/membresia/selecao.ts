/** A catalogue with the person's own items marked; the person's codes are kept as "3,7". */
export function comSelecao<T extends { codigo: number }>(catalogo: T[], codigos: unknown) {
  const escolhidos = String(codigos ?? '').split(',');
  return catalogo.map((item) => ({ ...item, selecao: escolhidos.includes(String(item.codigo)) }));
}
