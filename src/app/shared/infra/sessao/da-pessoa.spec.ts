import { TestBed } from '@angular/core/testing';
import { AppContextService } from './app-context.service';
import { daPessoa } from './da-pessoa';
import { Usuario } from './usuario';

it('gives what was kept back to the same person in the same church only', () => {
  const usuario = new Usuario();
  const contexto: Partial<AppContextService> = {
    get dono() {
      return usuario.identidade;
    },
  };
  TestBed.configureTestingModule({ providers: [{ provide: AppContextService, useValue: contexto }] });
  const textos = TestBed.runInInjectionContext(() => daPessoa<string[]>(() => []));
  const entrar = (banco?: string, codigo = 0, email?: string) => Object.assign(usuario, { banco, codigo, email });

  entrar('vereda', 7, 'ana@x');
  textos().push('Relatório');
  const outros: Parameters<typeof entrar>[] = [[], ['outra', 7, 'ana@x'], ['vereda', 8], ['vereda', 0, 'secretaria']];
  for (const outro of outros) {
    entrar(...outro);
    expect(textos()).toEqual([]);
  }
  entrar('vereda', 7, '11 98765-4321');
  expect(textos()).toEqual(['Relatório']);
});
