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
 * For keyboards that compose a text before they hand it over, as many phones' do: gives the mask only what has changed since
 * the field held `antes`, as if that had been pasted. Otherwise the mask takes the whole text for a new one, and a 5 typed
 * behind "R$ 1.234" makes R$ 1,23 of it.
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
