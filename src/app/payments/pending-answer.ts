import { DestroyRef, ElementRef, inject, signal } from '@angular/core';

/**
 * What a page waits for, one answer at a time. Whoever goes back or elsewhere wants it no more: then it never arrives, and
 * nothing can follow from it. For a page's fields.
 */
export class PendingAnswer {
  private latest?: Promise<unknown>;
  private readonly waiting = signal(false);
  /** For the button that has asked the bank. */
  readonly busy = this.waiting.asReadonly();

  constructor() {
    const page: HTMLElement = inject(ElementRef).nativeElement;
    page.addEventListener('ionViewWillLeave', () => this.giveUp());
    inject(DestroyRef).onDestroy(() => this.giveUp());
  }

  /** Waits for the bank's answer. */
  wait<T>(answer: Promise<T>): Promise<T> {
    this.waiting.set(true);
    return this.follow(answer);
  }

  /** Waits for the customer's answer to a message. */
  hear<T>(answer: Promise<T>): Promise<T> {
    return this.follow(answer);
  }

  giveUp(): void {
    this.latest = undefined;
    this.waiting.set(false);
  }

  private follow<T>(answer: Promise<T>): Promise<T> {
    this.latest = answer;
    return new Promise((resolve, reject) => {
      const pass =
        <V>(settle: (value: V) => void) =>
        (value: V) => {
          if (this.latest !== answer) return;
          this.giveUp();
          settle(value);
        };
      answer.then(pass(resolve), pass(reject));
    });
  }
}
