import { Component } from '@angular/core';

/** A check mark that draws itself, above the text that says what was done. */
@Component({
  selector: 'app-sucesso',
  template: `
    <svg id="successAnimation" class="animated" viewBox="0 0 70 70" width="120" height="120" aria-hidden="true">
      <path
        id="successAnimationResult"
        d="M35,60 C21.1928813,60 10,48.8071187 10,35 C10,21.1928813 21.1928813,10 35,10 C48.8071187,10 60,21.1928813 60,35 C60,48.8071187 48.8071187,60 35,60 Z M23.6332378,33.2260427 L22.3667622,34.7739573 L34.1433655,44.40936 L47.776114,27.6305926 L46.223886,26.3694074 L33.8566345,41.59064 L23.6332378,33.2260427 Z"
      />
      <circle id="successAnimationCircle" cx="35" cy="35" r="24" stroke-width="2" stroke-linecap="round" />
      <polyline id="successAnimationCheck" stroke-width="2" stroke-linecap="round" points="23 34 34 43 47 27" />
    </svg>
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }
  `,
  host: { role: 'status' },
})
export class SucessoComponent {}
