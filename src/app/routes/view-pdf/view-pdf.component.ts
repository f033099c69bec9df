import { Component } from '@angular/core';

@Component({ selector: 'app-view-pdf', template: '' })
export class ViewPdfComponent {}
