import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import { getUserInfo } from '@app/core/session/session-values';
import { channelLabel } from './channel-label';
import type { AnalyticsEventEntry } from './events/analytics-event-entry';
import { LoginFooterEvents } from './events/login-events';
import type { Ga4EventEntry } from './events/use-kelvo-ga4';
import { safeParameters } from './safe-parameters';

interface FailureDialog {
  flow?: string;
  title?: string;
  message?: string;
  dataString?: string;
}

/** Reports what customers see and do. Nobody waits for an event, and one that can't be sent is lost. */
@Service()
export class GoogleAnalyticsService {
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);

  constructor() {
    // Whoever closed the app while they chose a password has left it behind.
    void this.storage.remove(StorageKeys.ENROLL_DOCUMENT);
  }

  async gtagPushEventWithId(event: string, parameters: object = {}): Promise<void> {
    const common = { ...this.common(), embedded: '0', status: '0' };
    this.push(event, { ...common, user_id: await this.getUserId(), ...parameters });
  }

  /** Without a user id. */
  gtagPushEvent(event: string, parameters: object = {}): void {
    this.push(event, { ...this.common(), embedded: 0, status: 0, ...parameters });
  }

  /** Sends an entry of the event catalogue; `others` add to its parameters or replace them. */
  async pushEntry({ EVENT, ANONYMOUS, ...fields }: AnalyticsEventEntry, others: object = {}): Promise<void> {
    const named = Object.entries(fields).map(([name, value]) => [name.toLowerCase(), value]);
    const parameters = { ...Object.fromEntries(named), ...others };
    if (ANONYMOUS) this.gtagPushEvent(EVENT, parameters);
    else await this.gtagPushEventWithId(EVENT, parameters);
  }

  /** A dialog told the customer of a failure. Only one that names its flow is reported. */
  async pushFunctionalError({ flow, title, message, dataString }: FailureDialog): Promise<void> {
    if (!flow) return;
    const texts = { title: title ?? '', message: message ?? '', error: dataString ?? '' };
    await this.gtagPushEventWithId('functional_error', { ...texts, flow });
  }

  /** Files the event under the operation that the customer last authorized. */
  async pushGAEventTracker({ EVENT_TYPE, EVENT_PARAMS }: Ga4EventEntry): Promise<void> {
    const common = { ...this.common(), embedded: '0' };
    const operation = await this.storage.get<string>(DigitalAuthConstants.TRANSACTION_TYPE_KEY);
    if (!operation) return;
    const category = operation === 'VISUALIZACIONTARJETA' ? 'ver tarjeta digital' : operation.toLowerCase();
    this.push(EVENT_TYPE, { ...common, category, user_id: await this.getUserId(), ...EVENT_PARAMS });
  }

  /** A choice in the side menu. `marker` is null for an entry without analytics data of its own. */
  async menuTag(path: string, marker?: unknown): Promise<void> {
    const from = this.router.url;
    const { MenuEvents } = await import('./events/home-menu-events');
    const entry = Object.values(MenuEvents).find(
      (one) =>
        one.PATH_DESTINO === path &&
        (marker !== null || one.PRODUCT !== MenuEvents.HOME_ACTDATOS_BTN.PRODUCT),
    );
    if (entry) await this.pushEntry(entry, { path: from });
  }

  /** A button in the login page's footer. */
  async footerTag(path: string): Promise<void> {
    const entry = Object.values(LoginFooterEvents).find((one) => one.PATH_DESTINO === `/${path}`);
    if (entry) await this.pushEntry(entry);
  }

  /** Taken at the call: a click often leads away before its event is complete. */
  private common() {
    return { path: this.router.url, channel: channelLabel(), time: Date.now() };
  }

  private push(event: string, parameters: object): void {
    window.gtag?.('event', event, safeParameters(parameters));
  }

  /** Tells customers apart without saying who they are; 0 for a stranger. */
  private async getUserId(): Promise<string | 0> {
    const signedIn = getUserInfo();
    const enrolling = await this.storage.get<string>(StorageKeys.ENROLL_DOCUMENT);
    const documentNumber = enrolling || signedIn?.documentNumber;
    if (!documentNumber) return 0;
    const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(documentNumber));
    return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
  }
}
