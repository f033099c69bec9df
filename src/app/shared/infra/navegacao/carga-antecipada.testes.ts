/** No browser test stays long enough to need the screens of all areas. */
export { NoPreloading as CargaAntecipada } from '@angular/router';
