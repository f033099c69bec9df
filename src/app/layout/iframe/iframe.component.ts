import { Component } from '@angular/core';

@Component({ selector: 'app-iframe', template: '' })
export class IFrameComponent {}
