import { AppContextService } from './app-context.service';

/** Another tab signed someone in or out: what is open here belongs to the former person and must not be saved. */
export function seguirOutrasAbas(contexto: AppContextService): void {
  window.addEventListener('storage', ({ key, newValue }) => {
    if (key === 'KeyCodigo' && Number(newValue) !== contexto.usuarioDados.codigo) {
      location.reload();
    }
  });
}
