import { computed, inject, Service } from '@angular/core';
import { Subject } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { getChannelCode } from '@app/core/phone/platform';
import { onSessionEnd } from '@app/core/session/session-end';
import { SEGMENT_KEY } from '@app/core/session/session-keys';
import type { ProductCategory } from './product-category';
import {
  categoryOf,
  type CustomerSegment,
  type PointsBalance,
  type RewardPointsRecord,
} from './reward-points';
import { SharedRequest } from './shared-request';

/** Code 0 is success. */
export interface WidgetTokenAnswer {
  code: number;
  acccessToken: string;
  sessionKey: string;
  message?: string;
}

/** Code "0" is success. */
export interface RedemptionResult {
  code: string;
  giftCode: string;
  password: string;
  createdAt: string;
  expirationDate: string;
}

export interface PartnerVoucher {
  /** 1 when the redemption behind the voucher could not be read. */
  code: number;
  base64String: string;
}

const MAX_SEGMENT_REQUESTS = 2;

/** The loyalty programme: points, the customer's category, and redemptions. */
@Service()
export class RewardPointsService {
  private readonly http = inject(HttpService);

  private readonly points = new SharedRequest<RewardPointsRecord[]>();
  private readonly segment = new SharedRequest<CustomerSegment | undefined>();
  private segmentDirectionIntentos = 0;

  /** The balance, for headers. Unknown until a page has asked for it. */
  readonly availableZelmarPoints = computed(() => this.points.answer()?.[0]?.Account.nOfPointsAvailable);
  /** The category, for headers; "zelmar" until a page has asked for it. */
  readonly category = computed(() => categoryOf(this.segment.answer()));
  /** Tells the list of redemptions to load again. */
  readonly updateMisCanjes$ = new Subject<void>();

  /** What the customer chose in the catalogue: a category's id, and its record first in the list. */
  mainCategory?: string;
  categoryList?: ProductCategory[];

  constructor() {
    onSessionEnd(() => {
      this.segmentDirectionIntentos = 0;
      this.mainCategory = undefined;
      this.categoryList = undefined;
    });
  }

  async getPendingPoints(): Promise<RewardPointsRecord[]> {
    const records = await this.points.get(async () => {
      const url = '/benefits/customer/rewardpointsconsolidate';
      const answer = await this.post<{ RewardPointsList: { RewardPoints: RewardPointsRecord[] } }>(url, {});
      return answer.RewardPointsList.RewardPoints;
    });
    if (!records.length) this.points.expire();
    return records;
  }

  /** Rejects for a customer without points. */
  async getConsolidatedPoints(): Promise<[PointsBalance]> {
    const [{ Account }] = await this.getPendingPoints();
    return [
      {
        availablePoints: Account.nOfPointsAvailable,
        expirePoints: 0,
        expireDate: '',
        account: '***********',
        card: '',
      },
    ];
  }

  /**
   * The customer's category. The bank is asked twice at most in a session; then the last known one counts, if
   * there is any. A reload of the page keeps it.
   */
  getSegmentDirection(): Promise<CustomerSegment | undefined> {
    return this.segment.get(async () => {
      const kept = sessionStorage.getItem(SEGMENT_KEY);
      if (kept) return JSON.parse(kept);
      if (this.segmentDirectionIntentos === MAX_SEGMENT_REQUESTS) {
        console.warn('SegmentDirection Reintento Excedido');
        return this.segment.answer();
      }
      this.segmentDirectionIntentos += 1;
      const segment = await this.post<CustomerSegment>('/benefits/customer/segmentdirection', {});
      sessionStorage.setItem(SEGMENT_KEY, JSON.stringify(segment));
      return segment;
    });
  }

  getWidgetTokenRedeemPoints(body: object): Promise<WidgetTokenAnswer> {
    return this.post('/benefits/customer/redeempointsgetwidgettoken', body);
  }

  ValidateWidgetTokenRedeemPoints(body: object): Promise<RedemptionResult> {
    return this.post('/benefits/customer/redeempointsvalidatewidgettoken', body);
  }

  getWidgetTokenViewGC(body: object): Promise<WidgetTokenAnswer> {
    return this.post('/benefits/customer/viewgcgetwidgettoken', body);
  }

  ValidateWidgetTokenViewGC(body: object): Promise<{ code: string }> {
    return this.post('/benefits/customer/viewgcvalidatewidgettoken', body);
  }

  getVoucherCencosudPdf(body: {
    expirationDate: string;
    amountVoucher: string;
    valuedCode: string;
  }): Promise<PartnerVoucher> {
    return this.post('/benefits/customer/getVoucherCencosudPdf', body, { Channel: getChannelCode() });
  }

  actualizarMisCanjes(): void {
    this.updateMisCanjes$.next();
  }

  /** After a redemption: balance and category are asked for again, and the catalogue starts anew. */
  resetVariables(): void {
    this.mainCategory = undefined;
    this.points.expire();
    this.segment.expire();
    sessionStorage.removeItem(SEGMENT_KEY);
  }

  private post<T>(path: string, body: object, headers?: Record<string, string>): Promise<T> {
    return this.http.post(Environment.BASE_BACKEND_WORKER + path, body, { headers });
  }
}
