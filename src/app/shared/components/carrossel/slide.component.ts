/*
 * Passes its content through and hands its host element to the carousel around it.
 */
import { Component, ElementRef, inject } from '@angular/core';

@Component({
  selector: 'swiper-slide',
  template: '<ng-content />',
  styles: `
    /* As the carousel's script will show it, so that nothing jumps when that arrives. */
    :host(:not([hidden])) {
      display: block;
    }
  `,
})
export class SlideComponent {
  /**
   * The carousel sets `inert` and `hidden` on it and watches its size.
   */
  readonly elemento = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
}
