import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  DataTempStorageService,
  tipoDeRegistro,
  tipoDeSelecao,
} from '@app/shared/infra/navegacao/data-temp-storage.service';
import { registroRecebido } from './registro-recebido';

interface Registro {
  nome: string;
}

const CULTO = tipoDeRegistro<Registro>();
const GRUPO = tipoDeSelecao<Registro>();
const [ana, bia] = [{ nome: 'Ana' }, { nome: 'Bia' }];

describe('registroRecebido', () => {
  const pagina = new ElementRef(document.createElement('div'));
  let entrega: DataTempStorageService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [{ provide: ElementRef, useValue: pagina }] });
    entrega = TestBed.inject(DataTempStorageService);
    irPara('a');
  });
  afterEach(() => vi.unstubAllGlobals());

  const irPara = (key: string) => vi.stubGlobal('navigation', { currentEntry: { key } });
  const abrir = (tipo: typeof CULTO | typeof GRUPO) =>
    TestBed.runInInjectionContext(() => registroRecebido<Registro | undefined>(tipo, '/lista'));

  it('takes a record of its own kind only, and keeps it', () => {
    entrega.entregar(CULTO, ana);
    expect(abrir(CULTO)).toBe(ana);
    entrega.entregar(tipoDeRegistro<Registro>(), bia);
    expect(abrir(CULTO)).toBe(ana); // a page built anew at the same place of the history
    entrega.entregar(CULTO, bia);
    expect(abrir(CULTO)).toBe(bia);
    irPara('b'); // a notice opens the address: the record was for the other page
    expect(() => abrir(CULTO)).toThrow(expect.objectContaining({ lista: '/lista' }));
  });

  it('is what the area has chosen, and whoever comes back to a page chooses what it shows', () => {
    entrega.entregar(GRUPO, ana);
    abrir(GRUPO);
    irPara('b');
    expect(abrir(GRUPO)).toBe(ana); // opened without a record
    entrega.selecionar(GRUPO, bia);
    irPara('a');
    pagina.nativeElement.dispatchEvent(new CustomEvent('ionViewWillEnter'));
    expect(entrega.selecionado(GRUPO)).toBe(ana);
  });
});
