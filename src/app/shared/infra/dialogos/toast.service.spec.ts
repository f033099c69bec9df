import { TestBed } from '@angular/core/testing';
import { ToastController } from '@ionic/angular/toast-controller';
import { ToastService } from './toast.service';

it('shows no empty message, and says of an error without a text that something failed', async () => {
  const mostradas: unknown[] = [];
  const create = async ({ message }: { message: string }) => {
    mostradas.push(message);
    return Object.assign(document.createElement('div'), {
      present: async () => undefined,
      onWillDismiss: async () => undefined,
    });
  };
  TestBed.configureTestingModule({ providers: [{ provide: ToastController, useValue: { create } }] });
  const service = TestBed.inject(ToastService);
  await service.showSuccessMessage(' ');
  await service.showNotificationMessage(null as unknown as string);
  await service.error('');
  await service.error('A lista está fechada.');
  expect(mostradas).toEqual([expect.stringContaining('Não foi possível concluir'), 'A lista está fechada.']);
});
