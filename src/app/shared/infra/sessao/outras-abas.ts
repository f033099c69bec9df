import { Escritas } from '@core/requests/escritas';
import { AppContextService } from './app-context.service';
import { podeAcabar } from './fim-da-sessao';

/**
 * Reloads the page when another tab signs someone in or out: what is open here belongs to the former person. The answer
 * to a write is awaited, and a code to pay with can still be used.
 */
export function seguirOutrasAbas(contexto: AppContextService, escritas: Escritas): void {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key === 'KeyCodigo' && Number(newValue) !== contexto.usuarioDados.codigo && !contexto.parado) {
      contexto.parado = true;
      podeAcabar(escritas).subscribe({ complete: () => location.reload() });
    }
  });
}
