import { Abertura } from './abertura';

it.each([
  ['on an answer, which would reach what stood behind the question', ['button', 'main'], false],
  ['on what has opened a question, which would answer that', ['main', 'button'], true],
])('drops the second tap %s', (_, nomes, chegaPorTecla) => {
  document.body.innerHTML = '<ion-alert><button>Sim</button></ion-alert><main></main>';
  const [primeiro, segundo] = nomes.map((nome) => document.querySelector(nome));
  let tocado = 0;
  segundo?.addEventListener('click', () => tocado++);
  new Abertura();
  const tocar = (onde: Element | null, clientX: number, timeStamp: number, detail: number) => {
    const toque = new MouseEvent('click', { bubbles: true, clientX, detail });
    onde?.dispatchEvent(Object.defineProperty(toque, 'timeStamp', { value: timeStamp }));
  };
  const chega = (clientX: number, timeStamp: number, detail = 1) => {
    tocado = 0;
    tocar(primeiro, 100, 0, detail);
    tocar(segundo, clientX, timeStamp, detail);
    return !!tocado;
  };
  expect([chega(110, 250), chega(150, 250), chega(110, 450)]).toEqual([false, true, true]);
  expect(chega(100, 250, 0)).toBe(chegaPorTecla);
});
