import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from './http-service';
import { encryptKey } from './request-encryption';

interface RemoteConfig {
  MAINTENANCE?: boolean;
  MAINTENANCE_MESSAGE?: string;
}

/** A customer waits this long for each start-up call before the maintenance page tells them to come back. */
const START_UP_LIMIT_MS = 15_000;

@Service()
export class RemoteConfigService {
  private readonly http = inject(HttpService);

  getRemoteConfig(): Promise<RemoteConfig> {
    return this.http.get(`${Environment.BASE_BACKEND_WORKER}/config`, { timeout: START_UP_LIMIT_MS });
  }

  getRemotePublicKey(): Promise<{ PUBLIC_KEY: string }> {
    return this.http.get(`${Environment.BASE_BACKEND_WORKER}/rsa`, { timeout: START_UP_LIMIT_MS });
  }

  /** Runs before the first screen. The app starts in every case: without these answers, in maintenance. */
  async prepareEnvironment(): Promise<void> {
    try {
      const [config, { PUBLIC_KEY }] = await Promise.all([this.getRemoteConfig(), this.getRemotePublicKey()]);
      Environment.MAINTENANCE = !!config.MAINTENANCE;
      Environment.MAINTENANCE_MESSAGE = config.MAINTENANCE_MESSAGE;
      await encryptKey(PUBLIC_KEY, 'a key that does not work is no answer');
      Environment.PUBLIC_KEY_PEM = PUBLIC_KEY;
    } catch (failure) {
      Environment.MAINTENANCE = true;
      console.error('Error fetching the remote config: ', failure);
    }
  }
}
