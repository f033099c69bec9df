import { Injectable, signal } from '@angular/core';

/** The title that the small layout shows in its toolbar in place of the church's logo. */
@Injectable({ providedIn: 'root' })
export class TitlePageService {
  private readonly atual = signal('');

  get title(): string {
    return this.atual();
  }

  set title(title: string) {
    this.atual.set(title);
  }
}
