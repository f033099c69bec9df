import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { DataTempStorageService } from './data-temp-storage.service';
import { PessoaEntregueService } from './pessoa-entregue';

describe('PessoaEntregueService', () => {
  it.each<[string, object | undefined, object | undefined]>([
    ['a person', { codigo: 7, redirecionar: '/kids' }, { codigo: 7, redirecionar: '/kids' }],
    ['the own record, read-only', { somenteLeitura: true }, { somenteLeitura: true }],
    ['nothing', undefined, undefined],
    ['a record of another kind', { codigo: 7, nome: 'Campanha do agasalho', valor: 10 }, undefined],
    ['a list', [{ codigo: 7 }], undefined],
  ])('takes %s out of the slot once', (_caso, posto, entregue) => {
    TestBed.configureTestingModule({ providers: [{ provide: NavController, useValue: {} }] });
    TestBed.inject(DataTempStorageService).dadosPagina = posto;
    const service = TestBed.inject(PessoaEntregueService);
    expect(service.pessoaEntregue()).toEqual(entregue);
    expect(service.pessoaEntregue()).toBeUndefined();
  });

  it.each([
    ['is refused', () => Promise.resolve(false)],
    ['fails', () => Promise.reject(new Error())],
  ])('keeps nobody for a later screen when the navigation %s', async (_caso, navigateForward) => {
    TestBed.configureTestingModule({ providers: [{ provide: NavController, useValue: { navigateForward } }] });
    const service = TestBed.inject(PessoaEntregueService);
    await service.abrirPessoa('/Home.PessoaDados', { codigo: 7 }).catch(() => undefined);
    expect(service.pessoaEntregue()).toBeUndefined();
  });
});
