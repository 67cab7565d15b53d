import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';

@Service()
export class SessionEnd {
  readonly ended = new Subject<void>();
}

/**
 * Runs `forget` whenever the customer's session ends, whatever ended it. Every service that keeps something of
 * the customer in memory calls this from its constructor or a field.
 */
export function onSessionEnd(forget: () => void): void {
  inject(SessionEnd).ended.pipe(takeUntilDestroyed()).subscribe(forget);
}
