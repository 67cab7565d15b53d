import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { defer, filter, first, fromEvent, merge, retry, switchMap, timer } from 'rxjs';
import { RouteConstants } from '@app/core/constants/route-constants';
import { Environment } from '@app/core/environment/environment';
import { appResumed } from '@app/core/phone/app-lifecycle';
import { HttpService } from './http-service';
import { encryptKey } from './request-encryption';

interface RemoteConfig {
  MAINTENANCE?: boolean;
  MAINTENANCE_MESSAGE?: string;
}

/** A customer waits this long for each start-up call before the maintenance page tells them to come back. */
const START_UP_LIMIT_MS = 15_000;

/** Rests while nobody looks. */
const nextTry = () => timer(3000).pipe(filter(() => !document.hidden));

const deviceIsBack = merge(
  fromEvent(window, 'online'),
  fromEvent(document, 'visibilitychange').pipe(filter(() => !document.hidden)),
  appResumed,
);

@Service()
export class RemoteConfigService {
  private readonly http = inject(HttpService);
  private readonly router = inject(Router);

  private keyRequest?: Promise<void>;

  getRemoteConfig(): Promise<RemoteConfig> {
    return this.http.get('/config', { timeout: START_UP_LIMIT_MS });
  }

  getRemotePublicKey(): Promise<{ PUBLIC_KEY: string }> {
    return this.http.get('/rsa', { timeout: START_UP_LIMIT_MS });
  }

  /** Runs before the first screen. The app starts in every case: without the bank's answers, in maintenance. */
  async prepareEnvironment(): Promise<void> {
    try {
      await this.askBank();
    } catch (failure) {
      Environment.MAINTENANCE = true;
      console.error('Error fetching the remote config: ', failure);
      this.startAnewLater();
    }
  }

  /** For a request that the bank may not have been able to read. Answers whether its key is another one by now. */
  async replacePublicKey(used: string): Promise<boolean> {
    if (Environment.PUBLIC_KEY_PEM === used) {
      this.keyRequest ??= this.takePublicKey()
        .catch(() => undefined)
        .finally(() => (this.keyRequest = undefined));
      await this.keyRequest;
    }
    return Environment.PUBLIC_KEY_PEM !== used;
  }

  private async askBank(): Promise<void> {
    const [config] = await Promise.all([this.getRemoteConfig(), this.takePublicKey()]);
    Environment.MAINTENANCE = !!config.MAINTENANCE;
    Environment.MAINTENANCE_MESSAGE = config.MAINTENANCE_MESSAGE;
  }

  private async takePublicKey(): Promise<void> {
    const { PUBLIC_KEY } = await this.getRemotePublicKey();
    await encryptKey(PUBLIC_KEY, 'a key that does not work is no answer');
    Environment.PUBLIC_KEY_PEM = PUBLIC_KEY;
  }

  /** Tries again by itself, and at once when the device is back. A maintenance that the bank has announced stays. */
  private startAnewLater(): void {
    const address = location.pathname + location.search;
    const attempts = defer(() => this.askBank()).pipe(retry({ delay: nextTry }));
    merge(nextTry(), deviceIsBack)
      .pipe(
        switchMap(() => attempts),
        first(),
      )
      .subscribe(() => {
        if (this.router.url !== `/${RouteConstants.MAINTENANCE}`) return;
        void this.router.navigateByUrl(address, { replaceUrl: true });
      });
  }
}
