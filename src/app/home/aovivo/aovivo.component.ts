import { Component } from '@angular/core';

@Component({ selector: 'app-aovivo', template: '' })
export class AovivoComponent {}
