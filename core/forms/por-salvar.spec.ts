import { createEnvironmentInjector, ElementRef, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { comAlgoPorSalvar, porSalvar, SEM_PERDA } from './por-salvar';

const falha = () => {
  throw new Error('A screen that was given up.');
};

/** Declares for a component of its own, and gives its element. */
function declarar(haAlgo: () => unknown): HTMLElement {
  const elemento = document.body.appendChild(document.createElement('div'));
  const providers = [{ provide: ElementRef, useValue: new ElementRef(elemento) }];
  const injetor = createEnvironmentInjector(providers, TestBed.inject(EnvironmentInjector));
  runInInjectionContext(injetor, () => porSalvar(haAlgo));
  return elemento;
}

it('finds what a person has typed, although the function of another component fails', () => {
  const [quebrado, digitado] = [falha, () => 'texto', () => ''].map(declarar);
  expect(comAlgoPorSalvar()).toEqual([quebrado, digitado]);
  quebrado.remove();
  expect(comAlgoPorSalvar()).toEqual([digitado]);
  digitado.className = SEM_PERDA;
  expect(comAlgoPorSalvar()).toEqual([]);
});
