/** How many characters two texts have in common at their start. */
function iguaisNoComeco(a: string, b: string): number {
  let iguais = 0;
  while (iguais < a.length && a[iguais] === b[iguais]) {
    iguais++;
  }
  return iguais;
}

const inverter = (texto: string) => [...texto].reverse().join('');

/**
 * Hands the mask of a field what has changed in it since it held `antes`, as if that had been pasted. By itself a mask
 * reads a composed text as a new one: "R$ 1.234" with a 5 behind it as R$ 1,23.
 */
export function colarMudanca(campo: HTMLInputElement, antes: string): void {
  const agora = campo.value;
  const inicio = iguaisNoComeco(antes, agora);
  const depois = iguaisNoComeco(inverter(antes.slice(inicio)), inverter(agora.slice(inicio)));
  const data = agora.slice(inicio, agora.length - depois);
  campo.value = antes;
  campo.setSelectionRange(inicio, antes.length - depois);
  const mudanca = { data, inputType: data ? 'insertText' : 'deleteContentBackward', bubbles: true, cancelable: true };
  campo.dispatchEvent(new InputEvent('beforeinput', mudanca));
  campo.dispatchEvent(new InputEvent('input', mudanca));
}
