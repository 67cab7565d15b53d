import { DestroyRef, inject, signal } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { NavController } from '@ionic/angular';
import { filter, firstValueFrom } from 'rxjs';
import { RouteConstants } from '@app/core/constants/route-constants';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';
import type { WidgetTransactionInfo } from '@app/core/constants/widget-transaction-info';
import { UserService } from '@app/core/data/user-service';
import { getDeviceType } from '@app/core/phone/platform';
import { onSessionEnd } from '@app/core/session/session-end';
import { MoneyMovementService } from '@app/shared/money/money-movement-service';
import type { WidgetTransactionDataRow } from './widget/transaction-data';
import type { WidgetResult } from './widget/widget-auth-component';

export type AuthorizationView =
  'loading' | 'widget' | 'authorized' | 'rejected' | 'canceled' | 'failed' | 'error';

/** Empty until the customer has chosen one. */
export type AuthorizationMethod = '' | 'SMS' | 'KELVO';

/** What the bank needs to know of the customer's approval. */
export interface Approval {
  token: string;
  uuidTransaction: string;
  uuid?: string;
  method: AuthorizationMethod;
}

/** What the customer is to approve, and what follows. */
export interface AuthorizedOperation<Answer> {
  transactionInfo: WidgetTransactionInfo;
  /**
   * The rows of the operation, by key and in order, as they are when the widget starts. Three values that nearly every
   * operation sends come along.
   */
  transactionData: (common: {
    userId: string;
    deviceType: string;
    date: string;
  }) => Record<string, WidgetTransactionDataRow['value']>;
  /** Home shows new balances afterwards, and nobody leaves without knowing how it ended. */
  movesMoney?: boolean;
  /** Off for the one provider's flow that reads its rows unsigned. */
  encryptData?: boolean;
  /** Asks the bank for the widget's token. */
  getToken: () => Promise<string | undefined>;
  /** Tells the customer why there is no token. Hears what `getToken` threw. */
  refused?: (reason: unknown) => void;
  /** Has the bank carry out what was approved. Called once for each approval. */
  validate: (approval: Approval) => Promise<Answer>;
  /** Acts on the bank's answer, once the customer is there to see it. May name the view that stays. */
  finish(answer: Answer): AuthorizationView | void | Promise<AuthorizationView | void>;
  /** Takes the place of the advice to check the balance, when nobody knows whether the operation was carried out. */
  lost?: (failure: unknown) => void;
  /** Hears what the widget reports, after the view has followed it. */
  reported?: (result: WidgetResult) => void;
  /** Hears the texts, in capitals, of the buttons that the customer presses in the widget. */
  buttonPressed?: (text: string) => void;
}

/**
 * The authorization of one operation of a page, from the widget's token to the bank's answer. A page creates it in a
 * field, calls `start` when the operation is settled, and shows it with `<app-authorization [authorization]="…" />`.
 */
export class Authorization<Answer = unknown> {
  private readonly user = inject(UserService);
  private readonly money = inject(MoneyMovementService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);

  /** The page is gone, or the customer. */
  private over = false;
  /** The customer has approved, and does not know yet whether the bank did it. */
  private inDoubt = false;
  /** Where the operation began, and where its outcome belongs. */
  private page = '';
  private readonly shownView = signal<AuthorizationView>('loading');
  readonly view = this.shownView.asReadonly();
  private readonly chosenMethod = signal<AuthorizationMethod>('');
  readonly method = this.chosenMethod.asReadonly();
  private readonly requested = signal(false);
  /** The token is on its way: the button that asked for it is busy. */
  readonly starting = this.requested.asReadonly();

  token = '';

  constructor(readonly operation: AuthorizedOperation<Answer>) {
    onSessionEnd(() => (this.over = true));
    inject(DestroyRef).onDestroy(() => {
      if (this.inDoubt && operation.movesMoney && !this.over) void this.money.adviseToCheckBalance();
      this.over = true;
    });
  }

  /**
   * Begins with a new token. True once the widget can be shown. False when there is no token, when one is on its way, and
   * while the bank works on what the customer approved.
   */
  async start(): Promise<boolean> {
    if (this.requested() || this.inDoubt) return false;
    this.page = this.router.url;
    this.requested.set(true);
    this.shownView.set('loading');
    let reason: unknown;
    const token = await this.operation.getToken().catch((failure) => void (reason = failure));
    this.requested.set(false);
    if (this.over) return false;
    this.token = token ?? '';
    this.shownView.set(token ? 'widget' : 'failed');
    if (!token) this.operation.refused?.(reason);
    return !!token;
  }

  readonly transactionData = (): WidgetTransactionDataRow[] => {
    const rows = this.operation.transactionData({
      userId: this.user.userInformation()?.documentNumber ?? '',
      deviceType: getDeviceType(),
      date: new Date().toISOString(),
    });
    return Object.entries(rows).map(([key, value]) => ({ key, value }));
  };

  /** Takes up what the customer decided outside the widget: with Kelvo, on this same phone. */
  resume(decision: WidgetResult): void {
    this.page = this.router.url;
    this.shownView.set('widget');
    this.follow(decision);
  }

  /** The widget may report the same thing twice, and late. */
  follow(result: WidgetResult): void {
    if (this.view() !== 'widget') return;
    const { status, message, details } = result;
    if (status === WidgetResultCode.success) {
      if (message === WidgetStatus.authorized) void this.validate(details);
      if (message === WidgetStatus.activate_kelvo) {
        void this.navigation.navigateForward(`/${RouteConstants.INTRO_KELVO}`);
      }
    } else if (status === WidgetResultCode.failure) {
      if (message === WidgetStatus.canceled) this.shownView.set('canceled');
      if (message === WidgetStatus.rejected) this.shownView.set('rejected');
    } else {
      this.shownView.set('failed');
    }
    this.operation.reported?.(result);
  }

  pressButton(text: string): void {
    if (text.includes('SMS')) this.chosenMethod.set('SMS');
    else if (text.includes('KELVO')) this.chosenMethod.set('KELVO');
    this.operation.buttonPressed?.(text);
  }

  private async validate(details: WidgetResult['details']): Promise<void> {
    this.shownView.set('loading');
    this.inDoubt = true;
    const approval = { uuidTransaction: '', ...details, token: this.token, method: this.method() };
    const validation = this.operation.validate(approval);
    const conclude = await (this.operation.movesMoney ? this.money.follow(validation) : validation).then(
      (answer) => () => this.operation.finish(answer),
      (failure) => () => this.giveUp(failure),
    );
    // Those who approve with Kelvo on this same phone are on its page now, and come back.
    const arrivals = this.router.events.pipe(filter((event) => event instanceof NavigationEnd));
    while (!this.over && this.router.url !== this.page) await firstValueFrom(arrivals);
    this.inDoubt = false;
    if (this.over) return;
    try {
      this.shownView.set((await conclude()) ?? 'authorized');
    } catch (failure) {
      console.error('The answer to an authorization could not be shown', failure);
      this.shownView.set('error');
    }
  }

  /** Nobody knows whether the bank did it, so there is no second try. */
  private giveUp(failure: unknown): AuthorizationView {
    if (this.operation.lost) this.operation.lost(failure);
    else void this.money.adviseToCheckBalance();
    return 'error';
  }
}
