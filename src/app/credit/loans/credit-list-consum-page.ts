import { Component, computed, inject, resource, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, tap, throttle } from 'rxjs';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { LoanPaymentService, type LoanRecord, NO_LOANS } from '@app/core/data/loan-payment-service';
import { MenuOptionsService } from '@app/core/data/menu-options-service';
import { ObserverService } from '@app/core/data/observer-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { watchPresence } from '@app/core/utils/presence';
import { until } from '@app/core/utils/waiting';
import { FooterHomeComponent } from '@app/shared/footer/footer-home-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { CreditTableComponent } from './credit-table-component';
import { arrangeOfferCards } from './offer-card';
import { OfferCardComponent } from './offer-card-component';

/** Among the menu options of customers whose loans can be paid here. */
const LOANS_OPTION = '7';

interface ActiveLoans {
  sessionId: string;
  loans: LoanRecord[];
}

/** What the customer could borrow, and what they owe. Every cash loan begins here and comes back. */
@Component({
  selector: 'app-credit-list-consum',
  imports: [
    CreditTableComponent,
    FooterHomeComponent,
    GlobalHeaderComponent,
    IonContent,
    OfferCardComponent,
    RetryComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './credit-list-consum-page.html',
  styleUrl: './credit-list-consum-page.scss',
})
export class CreditListConsumPage implements ViewWillEnter {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly loanPayment = inject(LoanPaymentService);
  private readonly menuOptions = inject(MenuOptionsService);
  private readonly ruoffers = inject(RuoffersService);

  /** Counts the visits that begin with an empty page: the first, and each after the customer has moved money. */
  private readonly visit = signal(0);
  private isOutdated = true;

  protected readonly offers = resource({
    params: () => this.visit() || undefined,
    loader: async () => arrangeOfferCards(await this.ruoffers.renewRuoOffers()),
  });
  protected readonly bestOffer = computed(() =>
    this.offers.hasValue() ? Math.max(...this.offers.value().map(({ amount }) => amount)) : 0,
  );
  /** Null when this customer's loans can't be paid here. */
  protected readonly activeLoans = resource({
    params: () => this.visit() || undefined,
    loader: () => this.getActiveMovements(),
  });

  constructor() {
    // The bank may still be paying out a loan when the customer comes to look for it.
    inject(ObserverService)
      .raised.pipe(
        tap(() => (this.isOutdated = true)),
        filter(watchPresence()),
        throttle(() => this.renew(), { leading: true, trailing: true }),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  ionViewWillEnter(): void {
    if (this.isOutdated) {
      this.visit.update((visit) => visit + 1);
    } else {
      // Whoever comes back from a simulator finds the page as they left it, until the bank's answer is here.
      this.offers.reload();
      this.activeLoans.reload();
    }
    this.isOutdated = false;
    void this.analytics.gtagPushEventWithId(
      LoanAnalyticsEvents.VIRTUAL_PAGE_EVENT,
      HomeLoanEvents.HOME_LOANS,
    );
  }

  private async getActiveMovements(): Promise<ActiveLoans | null> {
    const options = await this.menuOptions.checkMenuOptions();
    if (!options.some(({ code }) => code === LOANS_OPTION)) return null;
    const { code, sessionId, loansList } = await this.loanPayment.getLoanInformation();
    if (code !== 0 && code !== NO_LOANS) throw new Error('The answer holds no loans');
    return { sessionId, loans: loansList.filter(({ capitalAmount }) => capitalAmount !== 0) };
  }

  /** What is under way may have left the bank before the change. */
  private async renew(): Promise<void> {
    const settled = () => until(() => !this.offers.isLoading() && !this.activeLoans.isLoading());
    await settled();
    this.offers.reload();
    this.activeLoans.reload();
    await settled();
  }
}
