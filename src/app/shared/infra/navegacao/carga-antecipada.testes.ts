/** Replaces carga-antecipada.ts in the test build: no browser test is long enough to gain from loading ahead. */
export { NoPreloading as CargaAntecipada } from '@angular/router';
