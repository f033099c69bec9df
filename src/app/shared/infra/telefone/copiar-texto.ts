/** For whoever could not copy a code, which the screen then shows as text. */
export const COPIE_DA_TELA = 'Não foi possível copiar. Segure o dedo sobre o código na tela e copie.';

/** False when the phone or the browser did not allow it. */
export async function copiarTexto(texto: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(texto);
    return true;
  } catch {
    return false;
  }
}
