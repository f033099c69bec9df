import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { DataTempStorageService } from './data-temp-storage.service';
import { PESSOA, PessoaEntregueService } from './pessoa-entregue';

async function abrir(navigateForward: () => Promise<boolean>) {
  TestBed.configureTestingModule({ providers: [{ provide: NavController, useValue: { navigateForward } }] });
  const linha = { codigo: 7, nome: 'Lari', codPG: 3, somenteLeitura: true };
  await TestBed.inject(PessoaEntregueService)
    .abrirPessoa('/Home.PessoaDados', linha)
    .catch(() => undefined);
  return TestBed.inject(DataTempStorageService).receber(PESSOA);
}

it("hands over the person of a list's row", async () => {
  expect(await abrir(() => Promise.resolve(true))).toEqual({ codigo: 7, nome: 'Lari', somenteLeitura: true });
});

it.each([
  ['is refused', () => Promise.resolve(false)],
  ['fails', () => Promise.reject(new Error())],
])('keeps nobody for a later screen when the navigation %s', async (_caso, navigateForward) => {
  expect(await abrir(navigateForward)).toBeUndefined();
});
