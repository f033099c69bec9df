import { ChangeDetectorRef, ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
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
  const navigateForward = vi.fn(() => Promise.resolve(true));
  const detach = vi.fn();
  const pagina = new ElementRef(document.createElement('div'));
  let entrega: DataTempStorageService;

  beforeEach(() => {
    vi.clearAllMocks();
    pagina.nativeElement = document.createElement('div');
    TestBed.configureTestingModule({
      providers: [
        { provide: NavController, useValue: { navigateForward } },
        { provide: ChangeDetectorRef, useValue: { detach } },
        { provide: ElementRef, useValue: pagina },
      ],
    });
    entrega = TestBed.inject(DataTempStorageService);
    irPara('a');
  });
  afterEach(() => vi.unstubAllGlobals());

  const irPara = (key: string) => vi.stubGlobal('navigation', { currentEntry: { key } });
  const abrir = (tipo: typeof CULTO | typeof GRUPO) =>
    TestBed.runInInjectionContext(() => registroRecebido<Registro | undefined>(tipo, '/lista'));
  const entrar = () => pagina.nativeElement.dispatchEvent(new CustomEvent('ionViewWillEnter'));

  it('takes a record of its own kind only, and keeps it', () => {
    entrega.entregar(CULTO, ana);
    const culto = abrir(CULTO);
    entrega.entregar(tipoDeRegistro<Registro>(), bia);
    expect([culto(), abrir(CULTO)()]).toEqual([ana, ana]); // a page built anew at the same place of the history
    entrega.entregar(CULTO, bia);
    expect([culto(), abrir(CULTO)()]).toEqual([ana, bia]);
    entrar();
    expect([navigateForward.mock.calls, detach.mock.calls]).toEqual([[], []]);
  });

  it('gives way to the list when there is no record, and the screen is neither drawn nor entered', () => {
    entrega.entregar(CULTO, ana);
    abrir(CULTO);
    irPara('b'); // a notice opens the address: the record was for the other page
    pagina.nativeElement = document.createElement('div');
    const culto = abrir(CULTO);
    const tela = vi.fn();
    pagina.nativeElement.addEventListener('ionViewWillEnter', tela);
    entrar();
    expect(culto).toThrow();
    expect([detach.mock.calls.length, tela.mock.calls.length]).toEqual([1, 0]);
    expect(navigateForward).toHaveBeenCalledWith('/lista', { replaceUrl: true });
  });

  it('is what the area has chosen, and whoever comes back to a page chooses what it shows', () => {
    entrega.entregar(GRUPO, ana);
    abrir(GRUPO);
    irPara('b');
    expect(abrir(GRUPO)()).toBe(ana); // opened without a record
    entrega.selecionar(GRUPO, bia);
    irPara('a');
    entrar();
    expect(entrega.selecionado(GRUPO)).toBe(ana);
  });
});
