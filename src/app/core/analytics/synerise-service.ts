import { inject, Service, signal } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';
import { APP_VERSION } from '@app/core/environment/app-version';
import { Environment } from '@app/core/environment/environment';
import { toSentenceCase } from '@app/core/utils/texts';
import { channelLabel } from './channel-label';
import { safeParameters } from './safe-parameters';
import { withoutMatrixParameters } from './site-tag';

/** What the app uses of the vendor's SDK. */
interface EngagementSdk {
  init(options: object): void;
  event: {
    pageVisit(data?: object): Promise<unknown>;
    trackCustomEvent(name: string, parameters: object, label?: string): void;
    sendFormData(form: string, data: object): void;
  };
  dynamicContent: { get(): void };
  client: { getUuid(): string };
}

/** The customer and the first card, for campaigns. An amount that is not known is a "-". */
export interface EngagementRecord {
  names: string;
  lastName: string;
  email: string;
  homeAddress: string;
  amountAvailable: number;
  amountUsed: number;
  totalMonthPayment: number;
  totalDebt: number;
  lastDatePayment: string | number;
  creditLine: number;
  tiramoAmount: number | string;
  kwantaAmount: number | string;
  rpoint: number;
  category: string;
  /** The customer's id at the vendor: the encrypted document number of the session. */
  customIdentify: string;
  cardNumber: string;
  productType: string;
}

/** Pages of the main menu, with the name, the number and the category that campaigns know them by. */
const pages = [
  page('Tus Datos', '/home/contact-information', '2', 'tus_datos'),
  page('Promociones', '/home/promotions', '3', 'promociones'),
  page('Deposito', '/home/invest', '4', 'deposito'),
  page('Ahorro', '/home/ahorro', '5', 'ahorro'),
  page('Transferencias', '/home/transfers', '6', 'transferencias'),
  page('Pagos', '/home/payments', '7', 'pagos'),
  page('On/Off', '/home/on-of-cards', '8', 'onoff'),
  page('Prestamos', '/home/credit', '9', 'prestamos'),
  page('Zelmar Puntos', '/home/zelmar-points/zelmar-points-dashboard', '10', 'zelmar_puntos'),
  page('Kelvo', '/home/unsubscribe-kelvo', '11', 'kelvo'),
];

/** Tells the engagement vendor what customers do. Without an account there, nothing is loaded and nothing sent. */
@Service()
export class SyneriseService {
  private readonly router = inject(Router);

  private sdk?: EngagementSdk;
  private readonly absent = signal(!Environment.TRACKER_KEY);
  /** Nothing is to be expected of the vendor: there is no account, or the SDK could not be loaded. */
  readonly isAbsent = this.absent.asReadonly();

  /** Loads the vendor's SDK, and reports every page from then on. */
  start(): void {
    const script = document.createElement('script');
    script.async = true;
    script.src = Environment.TRACKER_SDK_URL;
    script.onload = () => {
      this.sdk = (window as unknown as { SR: EngagementSdk }).SR;
      this.sdk.init({
        trackerKey: Environment.TRACKER_KEY,
        localStorageMode: true,
        customPageVisit: true,
        dynamicContent: { virtualPage: true },
      });
      if (this.router.navigated) void this.pageVisit();
      this.router.events
        .pipe(filter((event) => event instanceof NavigationEnd))
        .subscribe(() => void this.pageVisit());
    };
    script.onerror = () => this.absent.set(true);
    document.head.append(script);
  }

  async pageVisit(): Promise<void> {
    const { url } = this.router;
    // The SDK reads the address by itself: a page that has a code in it goes unreported.
    if (!this.sdk || url !== withoutMatrixParameters(url)) return;
    const known = pages.find((one) => one['og:url'] === url);
    await this.sdk.event.pageVisit(known && { ogTags: JSON.stringify(known) });
    this.sdk.dynamicContent.get();
  }

  trackEvent(name: string, parameters: object = {}): void {
    const common = {
      path: this.router.url,
      channel: channelLabel(),
      embedded: '0',
      status: '0',
      time: Date.now(),
    };
    this.sdk?.event.trackCustomEvent(
      name,
      safeParameters({ ...common, ...parameters }),
      this.sdk.client.getUuid(),
    );
  }

  sendFormData(customer: EngagementRecord): void {
    const { names, lastName, email, homeAddress, customIdentify, cardNumber, ...figures } = customer;
    this.sdk?.event.sendFormData('form.submit', {
      ...figures,
      firstname: writeName(names),
      lastname: writeName(lastName),
      email_address: email,
      city: homeAddress,
      platform: channelLabel(),
      tiramoAmount: knownAmount(figures.tiramoAmount),
      kwantaAmount: knownAmount(figures.kwantaAmount),
      custom_identify: customIdentify,
      version: APP_VERSION,
      cardNumber: cardNumber.slice(-4),
    });
  }

  /** Changes single attributes of the customer's profile at the vendor. */
  sendFormUpdate(attributes: object): void {
    this.sdk?.event.sendFormData('', attributes);
  }
}

/** The vendor knows "María de Los Ángeles": words of one or two letters stay small. */
function writeName(name: string): string {
  return name.toLowerCase().replace(/\p{L}{3,}/gu, toSentenceCase);
}

function knownAmount(amount: number | string): number | string {
  return amount === '-' ? 0 : amount;
}

function page(title: string, path: string, number: string, category: string) {
  return {
    'og:title': title,
    'og:description': title,
    'og:image': Environment.APP_URL,
    'og:type': '',
    'og:url': path,
    'og:site_name': Environment.APP_URL,
    'product:retailer_part_no': number,
    'product:price:amount': '0',
    'product:price:currency': '',
    'product:original_price:amount': '0',
    'product:original_price:currency': '',
    'product:category': category,
  };
}
