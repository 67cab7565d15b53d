import { computed, inject, Service } from '@angular/core';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { HttpService } from '@app/core/http/http-service';
import { StorageService } from '@app/core/phone/storage-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { getUserId } from '@app/core/session/session-values';
import { readableList } from '@app/core/utils/shapes';
import type { LoanOffer } from './loan-offer';
import {
  applyLoanSwitches,
  asksWhitelist,
  type LoanSwitchConfig,
  type LoanWhitelistEntry,
} from './loan-switches';
import { SharedRequest } from './shared-request';

/** The cash products that the customer could take today. */
@Service()
export class RuoffersService {
  private readonly http = inject(HttpService);
  private readonly nav = inject(NavCheckerService);
  private readonly storage = inject(StorageService);
  private readonly firebase = inject(FirebaseService);

  private readonly offers = new SharedRequest<LoanOffer[]>();
  private readonly published = new SharedRequest<LoanOffer[]>();
  /** Whether the bank has said which offers there are, if any. */
  readonly areKnown = computed(() => !!this.published.answer());

  /** As the bank sends them. */
  preloadRuoOffers(force = false): Promise<LoanOffer[]> {
    if (force || !this.nav.InHome) this.offers.expire();
    return this.offers.get(async () => {
      const offers = await this.http.get('/financialsoffers/ruooffers');
      return readableList<LoanOffer>(offers, { codeProduct: '' });
    });
  }

  /** Publishes the offers anew. When that fails, those published before stay. */
  async refreshRuoOffers(force = false): Promise<void> {
    await this.renewRuoOffers(force).catch(() => undefined);
  }

  /** Publishes the offers anew, for whoever must not show old ones. */
  renewRuoOffers(force = true): Promise<LoanOffer[]> {
    this.published.expire();
    return this.published.get(() => this.loadOffers(force));
  }

  /** The published offers, once they are known. */
  waitForRuoOffers(): Promise<LoanOffer[]> {
    return this.published.get(() => this.loadOffers(false));
  }

  /** The published offers. */
  getRuoOffers(): LoanOffer[] {
    return this.published.answer() ?? [];
  }

  private async loadOffers(force: boolean): Promise<LoanOffer[]> {
    const [offers, switches] = await Promise.all([this.preloadRuoOffers(force), this.getSwitches()]);
    if (!switches?.kwanta || !switches.tiramo || !switches.tiramoReengagement) return offers;
    const customer = asksWhitelist(switches) ? await this.getWhitelistEntry() : {};
    return offers.map((offer) => applyLoanSwitches(offer, switches, customer));
  }

  /** From the device; from the cloud where it has none yet. Without them, a loan lacks most of its options. */
  private async getSwitches(): Promise<LoanSwitchConfig | undefined> {
    const read = () => this.storage.get<LoanSwitchConfig>('tiramokwanta');
    if (!(await read())) await this.firebase.queryInitConfig();
    return read();
  }

  private async getWhitelistEntry(): Promise<LoanWhitelistEntry> {
    return (await this.firebase.getUsersTiramoKwanta(getUserId())) ?? {};
  }
}
