import { dizerNaJanela } from './dizer-na-janela';

it('says a message on an iPhone in what stays open, once the window that closes with it has gone', async () => {
  document.body.innerHTML = '<main class="plt-ios"></main><ion-modal></ion-modal><ion-modal></ion-modal>';
  const [fica, fecha] = document.querySelectorAll<HTMLIonModalElement>('ion-modal');
  const [fechou, fim] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  fecha.style.pointerEvents = 'none'; // Ionic lets no tap through while it slides away
  Object.assign(fecha, { onDidDismiss: () => fechou.promise });
  const mensagem = { header: 'Atenção', message: 'Não há vagas.' } as HTMLIonToastElement;
  const dita = dizerNaJanela(mensagem, fim.promise);
  expect(document.querySelector('[role=alert]')).toBeNull();
  fecha.remove();
  fechou.resolve();
  await vi.waitFor(() => expect(fica.querySelector('[role=alert]')?.textContent).toBe('Atenção. Não há vagas.'));
  fim.resolve();
  await dita;
  expect(document.querySelector('[role=alert]')).toBeNull();
});
