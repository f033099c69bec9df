import { Abertura } from './abertura';

it('drops the second tap on an answer, which would reach what stood behind the question', () => {
  document.body.innerHTML = '<ion-alert><button>Sim</button></ion-alert><main></main>';
  const [resposta, tela] = ['button', 'main'].map((nome) => document.querySelector(nome));
  let tocada = 0;
  tela?.addEventListener('click', () => tocada++);
  new Abertura();
  const tocar = (onde: Element | null, clientX: number, timeStamp: number) => {
    const toque = new MouseEvent('click', { bubbles: true, clientX });
    onde?.dispatchEvent(Object.defineProperty(toque, 'timeStamp', { value: timeStamp }));
  };
  const chega = (clientX: number, timeStamp: number) => {
    tocada = 0;
    tocar(resposta, 100, 0);
    tocar(tela, clientX, timeStamp);
    return !!tocada;
  };
  expect([chega(110, 250), chega(150, 250), chega(110, 450)]).toEqual([false, true, true]);
});
