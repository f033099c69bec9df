import { Component } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

@Component({ selector: 'app-layout-small', imports: [IonRouterOutlet], template: '<ion-router-outlet />' })
export class LayoutSmallComponent {}
