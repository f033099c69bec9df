import { Component, ElementRef, inject } from '@angular/core';

@Component({ selector: 'swiper-slide', template: '<ng-content />' })
export class SlideComponent {
  readonly elemento = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
}
