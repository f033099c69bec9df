import { ignorarToqueDuplo } from './toque-duplo';

let agora = 0;

it.each([
  ['on an answer, which would reach what stood behind the question', ['button', 'main'], false],
  ['on what has closed a modal, which would reach what stood behind it', ['dd', 'main'], false],
  ['on what has opened a question, which would answer that', ['main', 'button'], true],
  ['on what has opened a sheet, which would choose in it', ['main', 'li'], true],
  ['also where a finger passes for a mouse that is counted anew', ['main', 'button'], true, 'mouse'],
])('drops the second tap %s', (_, nomes, chegaPorTecla, pointerType = 'touch') => {
  document.body.innerHTML =
    '<ion-alert><button>Sim</button></ion-alert><ion-action-sheet><li></li></ion-action-sheet><main class="plt-ios"></main>' +
    '<ion-modal><dd></dd><button style="display: none" id="envio"></button></ion-modal>';
  const [primeiro, segundo] = nomes.map((nome) => document.querySelector(nome));
  let tocado = 0;
  segundo?.addEventListener('click', () => tocado++);
  ignorarToqueDuplo();
  const tocar = (onde: Element | null, clientX: number, timeStamp: number, detail: number) => {
    const toque = new PointerEvent('click', { bubbles: true, clientX, detail, pointerType });
    onde?.dispatchEvent(Object.defineProperty(toque, 'timeStamp', { value: timeStamp }));
  };
  const chega = (clientX: number, timeStamp: number, detail = 1) => {
    tocado = 0;
    agora += 1000;
    tocar(primeiro, 100, agora, detail);
    document.getElementById('envio')?.click(); // as Ionic's button does to send a form
    tocar(segundo, clientX, agora + timeStamp, detail);
    return !!tocado;
  };
  expect([chega(110, 500), chega(150, 250), chega(110, 650)]).toEqual([false, true, true]);
  expect(chega(100, 250, 0)).toBe(chegaPorTecla);
});
