import { computed, type DestroyRef, inject, Service } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { HttpService } from '@app/core/http/http-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { onSessionEnd } from '@app/core/session/session-end';
import { keepInSession, SEGMENT_KEY } from '@app/core/session/session-keys';
import { isLike } from '@app/core/utils/shapes';
import { categoryOf, type CustomerSegment, nameCategory, type RewardPointsRecord } from './reward-points';
import { SharedRequest } from './shared-request';

const MAX_SEGMENT_REQUESTS = 2;

/** The customer's points, and their category in the loyalty programme. */
@Service()
export class RewardPointsService {
  private readonly http = inject(HttpService);
  private readonly nav = inject(NavCheckerService);

  /** Whoever doesn't know whether a redemption was done finds out here: an old figure would mislead them. */
  private readonly points = new SharedRequest<RewardPointsRecord[]>('forget');
  private readonly segment = new SharedRequest<CustomerSegment | undefined>();
  private readonly consolidated = new SharedRequest<object>();
  private segmentDirectionIntentos = 0;

  /** The balance, for headers. Unknown until a page has asked for it. */
  readonly availableZelmarPoints = computed(() => this.points.answer()?.[0]?.Account.nOfPointsAvailable);
  /** What decides the category. */
  readonly customerSegment = this.segment.answer;
  /** The category, for headers; "zelmar" until a page has asked for it. */
  readonly category = computed(() => categoryOf(this.customerSegment()));

  constructor() {
    onSessionEnd(() => {
      this.segmentDirectionIntentos = 0;
    });
  }

  async getPendingPoints(): Promise<RewardPointsRecord[]> {
    const records = await this.points.get(async () => {
      const answer = await this.http.query<{ RewardPointsList: { RewardPoints: RewardPointsRecord[] } }>(
        '/benefits/customer/rewardpointsconsolidate',
        {},
      );
      const { RewardPoints: records } = answer.RewardPointsList;
      return records.filter((record) => isLike(record, { Account: { nOfPointsAvailable: 0 } }));
    });
    if (!records.length) this.points.expire();
    return records;
  }

  /** How many the customer can redeem. Rejects for one without points. */
  async getConsolidatedPoints(): Promise<number> {
    const [{ Account }] = await this.getPendingPoints();
    return Account.nOfPointsAvailable;
  }

  /** Asks the bank in its older way. The answer that the login page got serves once more, for home. */
  getZelmarConsolidated(): Promise<object> {
    const answer = this.consolidated.get(() => this.http.get('/hbk/oltrea/zelmar/consolidated'));
    if (!this.nav.InLogin) this.consolidated.expire();
    return answer;
  }

  /** Points come and go without this app. Until the answer is here, the last balance stands. */
  async renewPoints(): Promise<void> {
    this.points.expire();
    await this.getConsolidatedPoints().catch(() => {});
  }

  /** Resolves with the answer, or without one. After a failure the bank is asked again a minute later. */
  async loadCategory(page: DestroyRef): Promise<void> {
    try {
      await this.getSegmentDirection();
    } catch {
      if (page.destroyed) return;
      const retry = setTimeout(() => void this.loadCategory(page), AppConstants.ONE_MINUTE_MS);
      page.onDestroy(() => clearTimeout(retry));
    }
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
      const segment = await this.http.query<CustomerSegment>('/benefits/customer/segmentdirection', {});
      if (!isLike(segment, { responseCode: '' }) && !nameCategory(segment))
        throw new Error('The answer holds no category');
      keepInSession(SEGMENT_KEY, JSON.stringify(segment));
      return segment;
    });
  }

  /** After a redemption: balance and category are asked for again. */
  resetVariables(): void {
    this.points.forget();
    this.segment.expire();
    sessionStorage.removeItem(SEGMENT_KEY);
  }
}
