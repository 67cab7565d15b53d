import { computed, inject, Service, signal } from '@angular/core';
import { CardDataConstants } from '@app/core/constants/card-data-constants';
import { DeviceService } from '@app/core/data/device-service';
import { HttpService } from '@app/core/http/http-service';
import { onSessionEnd } from '@app/core/session/session-end';
import { getIdentifier } from '@app/core/session/session-values';
import type { CardDataKey } from './card-data-key';

const { CARD_DATA_OK, INTERNET_PURCHASES_OFF_CODE } = CardDataConstants;

/** Whether a card's data may be revealed: 0 yes, 26 its internet purchases are off, 25 it is restricted. */
export interface CardDataActivation {
  code: number;
  /** Names the reveals that follow. */
  sessionId: string;
}

interface CardDataWidgetToken {
  code: number;
  access_token: string;
  privateKey: string;
}

/** Number, expiry date and code are encrypted for this one reveal. */
export interface CardDataResult {
  code: number;
  cardNumber: string;
  expirationDate: string;
  cvv2: string;
  /** Seconds for which the data may stay on the screen. */
  maximumViewTime: number;
}

export interface CardDataView {
  code: string;
  /** MMYY */
  expirationDate: string;
  cvv: string;
}

interface Reveal {
  keyCard: string;
  originalCardNumber: string;
  sessionId: string;
  token: string;
}

/** The client of the card-data endpoints. What it holds lives in memory alone, and no longer than the session. */
@Service()
export class DatacardService {
  private readonly http = inject(HttpService);
  private readonly device = inject(DeviceService);

  private readonly activation = signal<CardDataActivation | undefined>(undefined);
  /** The last answer on whether the data may be revealed. */
  readonly data = this.activation.asReadonly();
  readonly visualizationEnabled = computed(() => this.data()?.code === CARD_DATA_OK);

  /** Outlives its dialog while the customer approves it with Kelvo on this same phone. */
  reveal?: Reveal;
  private privateKey?: CardDataKey;
  /** The reveal begun last. An answer for an earlier one comes too late. */
  private latest?: symbol;

  constructor() {
    onSessionEnd(() => {
      this.activation.set(undefined);
      this.reveal = undefined;
      this.privateKey = undefined;
    });
  }

  /** Rejects with the answer itself when the data may not be revealed. */
  async checkVisualizationActivate(keyCard: string): Promise<CardDataActivation> {
    const answer = await this.post<CardDataActivation>('activate', {
      keyCard,
      deviceId: getIdentifier(),
      clientIp: (await this.device.getIP()).ip,
    });
    this.activation.set(answer);
    if (answer.code !== CARD_DATA_OK) throw answer;
    return answer;
  }

  /** Begins a reveal, and answers the widget's token. Rejects like `checkVisualizationActivate`. */
  async getWidgetToken(sessionId: string, keyCard: string, originalCardNumber: string): Promise<string> {
    const begun = (this.latest = Symbol());
    const { CardDataKey } = await import('./card-data-key');
    const answer = await this.post<CardDataWidgetToken>('widget-token', { sessionId, keyCard });
    if (answer.code === INTERNET_PURCHASES_OFF_CODE) throw answer;
    if (begun !== this.latest) return answer.access_token;
    this.privateKey = new CardDataKey(answer.privateKey);
    this.reveal = { keyCard, originalCardNumber, sessionId, token: answer.access_token };
    return answer.access_token;
  }

  async validateWidget(uuidTransaction: string, typeAuth: string): Promise<CardDataResult> {
    return this.post('widget-validate', await this.describe(uuidTransaction, typeAuth));
  }

  /**
   * Tells the bank of a reveal that came to nothing. Nobody waits for it. Where it did not begin here, only its card is
   * known.
   */
  async monitorViewCardFailure(uuidTransaction: string, typeAuth: string, keyCard?: string): Promise<void> {
    try {
      const reveal = await this.describe(uuidTransaction, typeAuth);
      const elsewhere = keyCard && { keyCard, sessionId: '', authToken: '' };
      await this.post('monitor-viewcard-failure', { ...reveal, ...elsewhere });
    } catch {
      // The customer loses nothing by it.
    }
  }

  /** Where a code for the reveal would go. */
  getContactData(sessionId: string): Promise<unknown> {
    return this.post('contact-data', { sessionId });
  }

  async sendOtp(sessionId: string, actionTypeOTP: string): Promise<unknown> {
    const clientIp = (await this.device.getIP()).ip;
    return this.post('send-otp', { sessionId, actionTypeOTP, clientIp });
  }

  async validateOTP(sessionId: string, pin: string): Promise<unknown> {
    const clientIp = (await this.device.getIP()).ip;
    return this.post('validate-otp', { sessionId, pin, clientIp });
  }

  /** The key is good for this once. */
  decryptCard({ cardNumber, expirationDate, cvv2 }: CardDataResult): CardDataView {
    const key = this.privateKey;
    if (!key) throw new Error('There is no key for the card data');
    this.privateKey = undefined;
    const code = key.decrypt(cardNumber);
    if (!code) throw new Error('The card number came empty');
    return { code, expirationDate: key.decrypt(expirationDate), cvv: key.decrypt(cvv2) };
  }

  private async describe(uuidTransaction: string, typeAuth: string): Promise<object> {
    return {
      sessionId: this.reveal?.sessionId,
      uuidDevice: getIdentifier(),
      uuidTransaction,
      authToken: this.reveal?.token,
      keyCard: this.reveal?.keyCard,
      userAgent: navigator.userAgent,
      clientIp: (await this.device.getIP()).ip,
      typeAuth,
    };
  }

  private post<T>(operation: string, body: object): Promise<T> {
    return this.http.post(`/card/credit-card/visualization/${operation}`, body);
  }
}
