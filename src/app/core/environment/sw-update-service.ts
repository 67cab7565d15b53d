import { inject, Service, signal } from '@angular/core';
import { SwUpdate } from '@angular/service-worker';

/** Knows whether a newer build of the web app has been fetched and waits for a reload of the page. */
@Service()
export class SwUpdateService {
  private readonly worker = inject(SwUpdate);
  private readonly ready = signal(false);

  readonly updateReady = this.ready.asReadonly();

  initializeSwUpdate(): void {
    this.worker.versionUpdates.subscribe(({ type }) => {
      if (type === 'VERSION_READY') this.ready.set(true);
    });
  }
}
