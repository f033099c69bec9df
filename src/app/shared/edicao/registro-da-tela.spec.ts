import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import {
  DataTempStorageService,
  tipoDeRegistro,
  tipoDeSelecao,
} from '@app/shared/infra/navegacao/data-temp-storage.service';
import { RegistroDaTela } from './registro-da-tela';

interface Registro {
  nome: string;
}

const CULTO = tipoDeRegistro<Registro>();
const GRUPO = tipoDeSelecao<Registro>();
const [ana, bia] = [{ nome: 'Ana' }, { nome: 'Bia' }];

describe('RegistroDaTela', () => {
  const navigateForward = vi.fn(() => Promise.resolve(true));
  let entrega: DataTempStorageService;

  beforeEach(() => {
    navigateForward.mockClear();
    TestBed.configureTestingModule({ providers: [{ provide: NavController, useValue: { navigateForward } }] });
    entrega = TestBed.inject(DataTempStorageService);
    irPara('a');
  });
  afterEach(() => vi.unstubAllGlobals());

  const irPara = (key: string) => vi.stubGlobal('navigation', { currentEntry: { key } });
  const tela = (tipo: typeof CULTO | typeof GRUPO) =>
    TestBed.runInInjectionContext(() => new RegistroDaTela<Registro | undefined>(tipo, '/lista'));

  it('changes with a new record of its own kind only', () => {
    const culto = tela(CULTO);
    entrega.entregar(CULTO, ana);
    expect([culto.entrar(), culto.atual()]).toEqual([true, ana]);
    expect([culto.entrar(), culto.atual()]).toEqual([false, ana]);
    entrega.entregar(tipoDeRegistro<Registro>(), bia);
    expect([culto.entrar(), culto.atual()]).toEqual([false, ana]);
    entrega.entregar(CULTO, bia);
    expect([culto.entrar(), culto.atual()]).toEqual([true, bia]);
    expect(navigateForward).not.toHaveBeenCalled();
  });

  it('gives way to the list when there is no record', () => {
    entrega.entregar(CULTO, ana);
    tela(CULTO).entrar();
    irPara('b');
    const outra = tela(CULTO); // a notice opens the address: the record was for the other page
    expect([outra.entrar(), outra.atual()]).toEqual([false, undefined]);
    expect(navigateForward).toHaveBeenCalledWith('/lista', { replaceUrl: true });
  });

  it('follows what the area has chosen, and whoever comes back to a page chooses what it shows', () => {
    entrega.entregar(GRUPO, ana);
    const participantes = tela(GRUPO);
    participantes.entrar();
    irPara('b');
    const visitantes = tela(GRUPO); // opened without a record: it takes the group that is chosen
    expect([visitantes.entrar(), visitantes.atual()]).toEqual([true, ana]);
    entrega.entregar(GRUPO, bia);
    expect([visitantes.entrar(), visitantes.atual()]).toEqual([true, bia]);
    irPara('a');
    expect([participantes.entrar(), participantes.atual()]).toEqual([false, ana]);
    expect(entrega.selecionado(GRUPO)).toBe(ana);
  });
});
