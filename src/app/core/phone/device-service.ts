import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import type { DeviceIdentifier } from '@app/core/session/session-token';
import { getChannelCode } from './platform';

/** A keypad that the bank issued to this device: the app sends a key's code, never its digit. */
export interface TokenizedKeyboard {
  id: string | number;
  keys: { numericalValue: number; hashCode: string }[];
}

@Service()
export class DeviceService {
  private readonly http = inject(HttpService);

  getTokenizedKeyboard(identifier: DeviceIdentifier): Promise<TokenizedKeyboard> {
    return this.http.get(`${Environment.BASE_BACKEND_WORKER}/keyboard/get/${encodeURIComponent(identifier)}`);
  }

  createIdentifier(): Promise<DeviceIdentifier> {
    return this.http.post(
      `${Environment.BASE_BACKEND_WORKER}/keyboard/deviceidentificator`,
      { generateAppId: crypto.randomUUID(), navigator: navigator.userAgent, wildField2: '' },
      { headers: { Channel: getChannelCode() } },
    );
  }
}
