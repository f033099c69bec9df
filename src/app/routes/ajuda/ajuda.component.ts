import { Component } from '@angular/core';

@Component({ selector: 'app-ajuda', template: '' })
export class AjudaComponent {}
