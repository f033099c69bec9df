import { Component } from '@angular/core';

@Component({ selector: 'app-carteirinha', template: '' })
export class CarteirinhaComponent {}
