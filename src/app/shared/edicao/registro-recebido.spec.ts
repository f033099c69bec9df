import { ChangeDetectorRef, ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import {
  DataTempStorageService,
  TipoDeRegistro,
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
  let entrega: DataTempStorageService;

  beforeEach(() => {
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        { provide: NavController, useValue: { navigateForward } },
        { provide: ChangeDetectorRef, useValue: { detach } },
        { provide: ElementRef, useFactory: () => new ElementRef(pagina) },
      ],
    });
    entrega = TestBed.inject(DataTempStorageService);
    irPara('a');
  });
  afterEach(() => vi.unstubAllGlobals());

  let pagina: HTMLElement;
  const irPara = (key: string) => vi.stubGlobal('navigation', { currentEntry: { key } });
  const abrir = (tipo: TipoDeRegistro<Registro | undefined> | TipoDeRegistro<Registro>) => {
    pagina = document.createElement('div');
    TestBed.overrideProvider(ElementRef, { useValue: new ElementRef(pagina) });
    const registro = TestBed.runInInjectionContext(() => registroRecebido<Registro | undefined>(tipo, '/lista'));
    return { registro, entrar: entradaDe(pagina) };
  };
  const entradaDe = (onde: HTMLElement) => () => onde.dispatchEvent(new CustomEvent('ionViewWillEnter'));

  it('takes a record of its own kind, once, and keeps it', () => {
    entrega.entregar(CULTO, ana);
    const { registro } = abrir(CULTO);
    entrega.entregar(CULTO, bia);
    expect(registro()).toBe(ana);
    expect(abrir(CULTO).registro()).toBe(bia);
  });
});
