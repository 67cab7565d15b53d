import { HttpContext } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { isPlatform } from '@ionic/core/components';
import { AppConstants } from '@app/core/constants/app-constants';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { REPEATABLE } from '@app/core/http/request-rules';
import { getChannelCode } from '@app/core/phone/platform';
import { type DeviceClass, readDeviceClass, readSystem } from '@app/core/phone/user-agent';
import type { DeviceIdentifier } from '@app/core/session/session-token';
import { isLike } from '@app/core/utils/shapes';

/** A keypad that the bank issued to this device: the app sends a key's code, never its digit. */
export interface TokenizedKeyboard {
  id: string | number;
  keys: { numericalValue: number; hashCode: string }[];
}

/** The device's public address, and where it lies. */
export interface IpInfo {
  ip: string;
  country: string;
  city: string;
  isp: string;
}

const UNKNOWN_IP: IpInfo = { ip: '', country: '', city: '', isp: '' };

/** Nobody waits longer for an address that the bank can do without. */
const IP_LIMIT_MS = 5000;

/** After this the customer hears that something is wrong, and can try again. */
const ANSWER_LIMIT_MS = 15_000;

@Service()
export class DeviceService {
  private readonly http = inject(HttpService);
  private ipLookup?: Promise<IpInfo>;

  getTokenizedKeyboard(identifier: DeviceIdentifier): Promise<TokenizedKeyboard> {
    return this.http.get(`/keyboard/get/${encodeURIComponent(identifier)}`, { timeout: ANSWER_LIMIT_MS });
  }

  /** Makes the device known to the bank. */
  async createIdentifier(): Promise<DeviceIdentifier> {
    const { ip } = await this.getIP();
    return this.http.post(
      '/keyboard/deviceidentificator',
      {
        generateAppId: crypto.randomUUID(),
        platform: getPlatformName(),
        ip,
        navigator: navigator.userAgent,
        wildField1: getWildField1(),
        wildField2: '',
      },
      {
        headers: { Channel: getChannelCode() },
        timeout: ANSWER_LIMIT_MS,
        context: new HttpContext().set(REPEATABLE, true),
      },
    );
  }

  /** The first provider's answer, kept for the run. Empty texts when none answers in time; never rejects. */
  getIP(): Promise<IpInfo> {
    this.ipLookup ??= Promise.any(
      Environment.IP_PROVIDERS.map(async (url) => {
        const answer = await this.http.get<IpInfo>(url, { timeout: IP_LIMIT_MS });
        if (!isLike(answer, { ip: '' })) throw new Error('The answer holds no address');
        return { ...UNKNOWN_IP, ...answer };
      }),
    ).catch(() => {
      // Providers that are down keep a customer waiting once, not at every step.
      setTimeout(() => (this.ipLookup = undefined), AppConstants.ONE_MINUTE_MS);
      return UNKNOWN_IP;
    });
    return this.ipLookup;
  }
}

export function getWildField1(): DeviceClass {
  return readDeviceClass(navigator.userAgent);
}

/** "android" and "ios" in the app and in a phone's browser alike; elsewhere the system's name. */
export function getPlatformName(): string {
  if (isPlatform('android')) return 'android';
  return isPlatform('ios') ? 'ios' : readSystem(navigator.userAgent).name;
}
