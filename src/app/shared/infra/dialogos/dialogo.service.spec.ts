import { Component, input } from '@angular/core';
import { DialogoService } from './dialogo.service';
import { fecharModal } from './fechar-modal';

@Component({ selector: 'app-tela', template: '' })
class Tela {
  readonly familia = input.required<string>();
  readonly fechar = fecharModal<{ mudou: boolean }>();
}

it('takes for a modal what its component declares, and gives what it closes with', () => {
  const abrir = async (dialogo: DialogoService) => {
    const certa = await dialogo.modal(Tela, { familia: 'Prado' });
    // @ts-expect-error -- misspelt
    await dialogo.modal(Tela, { familai: 'Prado' });
    const dados = { familia: 'Prado', somenteLeitura: true };
    // @ts-expect-error -- no such input
    await dialogo.modal(Tela, dados);
    // @ts-expect-error -- another type
    await dialogo.modal(Tela, { familia: 7 });
    return certa;
  };
  expectTypeOf(abrir).returns.resolves.toEqualTypeOf<{ mudou: boolean } | undefined>();
});
