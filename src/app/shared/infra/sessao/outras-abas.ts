import { AppContextService } from './app-context.service';

/** Reloads the page when another tab signs someone in or out: what is open here belongs to the former person. */
export function seguirOutrasAbas(contexto: AppContextService): void {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key === 'KeyCodigo' && Number(newValue) !== contexto.usuarioDados.codigo) {
      location.reload();
    }
  });
}
