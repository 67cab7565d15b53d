import { DestroyRef, ElementRef, inject } from '@angular/core';

/**
 * What a page is doing for its customer, one thing at a time. Whoever goes back or elsewhere wants it no more: an answer that
 * comes later starts nothing. For a page's fields.
 */
export class Attempts {
  private current = new AbortController();

  constructor() {
    const page: HTMLElement = inject(ElementRef).nativeElement;
    page.addEventListener('ionViewWillLeave', () => this.giveUp());
    inject(DestroyRef).onDestroy(() => this.giveUp());
  }

  /** Gives up whatever came before. */
  begin(): AbortSignal {
    this.giveUp();
    this.current = new AbortController();
    return this.current.signal;
  }

  giveUp(): void {
    this.current.abort();
  }
}
