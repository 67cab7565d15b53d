import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';

interface Message {
  text: string;
  /** The customer is done with it, though it is still to be seen. */
  leaving?: boolean;
  closed?: Promise<unknown>;
}

/** Keeps messages from piling up: each waits for the one on screen, and none repeats what that one says. */
@Service()
export class MessageQueue {
  private readonly router = inject(Router);
  private current?: Message;

  /**
   * Resolves with what closed the message. With nothing, once the one on screen has closed, when that said the same or
   * the customer has left the page meanwhile. `open` calls its argument as soon as the message begins to close.
   */
  async show<T>(text: string, open: (leave: () => void) => Promise<T>): Promise<T | undefined> {
    const page = this.router.url;
    while (this.current) {
      const { text: said, leaving, closed } = this.current;
      await closed?.catch(() => undefined);
      if (said === text && !leaving) return undefined;
    }
    if (this.router.url !== page) return undefined;

    const message: Message = (this.current = { text });
    const closed = (message.closed = open(() => (message.leaving = true)));
    try {
      return await closed;
    } finally {
      this.current = undefined;
    }
  }
}
