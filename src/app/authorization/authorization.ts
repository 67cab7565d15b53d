import { DestroyRef, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular';
import { Visits } from '@app/core/auth/visits';
import { RouteConstants } from '@app/core/constants/route-constants';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';
import type { WidgetTransactionInfo } from '@app/core/constants/widget-transaction-info';
import { UserService } from '@app/core/data/user-service';
import { getDeviceType } from '@app/core/phone/platform';
import { onSessionEnd } from '@app/core/session/session-end';
import { watchPresence } from '@app/core/utils/presence';
import {
  type Ask,
  ExecutionService,
  type Operation,
  type Undertaking,
} from '@app/shared/execution/execution-service';
import { type KelvoOnPhone, KelvoService } from './kelvo-service';
import { loadAuthorizationWidget, type WidgetResult } from './widget/authorization-widget';
import type { WidgetTransactionDataRow } from './widget/transaction-data';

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
export interface AuthorizedOperation<Answer> extends Omit<Operation<Answer>, 'call'> {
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
  /** Off for the one provider's flow that reads its rows unsigned. */
  encryptData?: boolean;
  /**
   * For what may be asked while the bank works on something else. Any other operation is refused then: a customer who has
   * lost patience may be approving the same one again.
   */
  awaitsTurn?: boolean;
  /** Asks the bank for the widget's token. */
  getToken: () => Promise<string | undefined>;
  /** Tells the customer why there is no token, unless they have gone elsewhere. Hears what `getToken` threw. */
  refused?: (reason: unknown) => void;
  /** Has the bank carry out what was approved, as an operation's `call`. Called once for each approval. */
  validate: (approval: Approval, ask: Ask) => Promise<Answer>;
  /** Tells the outcome, like `Operation.finish`. May name the view that stays, or begin anew. */
  finish(answer: Answer): AuthorizationView | void | Promise<AuthorizationView | void>;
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
  private readonly execution = inject(ExecutionService);
  private readonly kelvo = inject(KelvoService);
  private readonly isShown = watchPresence();
  private readonly navigation = inject(NavController);
  private readonly user = inject(UserService);
  /** The page's visit: the customer may approve on another one. */
  private readonly visit = inject(Visits).current();

  /** The page is gone, or the customer: no widget is wanted any more. */
  private over = false;
  /** The customer has approved, and the bank has not answered. */
  private approved = false;
  /**
   * What the bank was at work on when this was asked for: it may be the same once more. The approval can come much later, as
   * no page is taken down in a tab that is out of sight.
   */
  private like?: Undertaking;
  private readonly shownView = signal<AuthorizationView>('loading');
  readonly view = this.shownView.asReadonly();
  private readonly chosenMethod = signal<AuthorizationMethod>('');
  readonly method = this.chosenMethod.asReadonly();
  private readonly requested = signal(false);
  /** The token is on its way: the button that asked for it is busy. */
  readonly starting = this.requested.asReadonly();

  token = '';
  kelvoOnPhone!: Promise<KelvoOnPhone>;

  constructor(readonly operation: AuthorizedOperation<Answer>) {
    onSessionEnd(() => (this.over = true));
    inject(DestroyRef).onDestroy(() => (this.over = true));
  }

  /**
   * Begins with a new token. True once the widget can be shown. False when there is no token, when one is on its way, and
   * while the bank works on what the customer approved.
   */
  async start(): Promise<boolean> {
    if (this.requested() || this.approved) return false;
    this.requested.set(true);
    this.like = this.operation.awaitsTurn ? undefined : this.execution.findLike(this.operation.doubt);
    this.chosenMethod.set('');
    this.shownView.set('loading');
    // Fetched beside the token: on a slow connection each call keeps the customer waiting.
    this.kelvoOnPhone = this.findKelvo();
    Promise.all([this.kelvoOnPhone, loadAuthorizationWidget()]).catch(() => undefined);
    let reason: unknown;
    const token = await this.operation.getToken().catch((failure) => void (reason = failure));
    this.requested.set(false);
    if (this.over) return false;
    this.token = token ?? '';
    this.shownView.set(token ? 'widget' : 'failed');
    if (!token && this.isShown()) this.operation.refused?.(reason);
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
    this.shownView.set('widget');
    this.follow(decision);
  }

  /** The widget may report the same thing twice, and late. */
  follow(result: WidgetResult): void {
    if (this.over || this.view() !== 'widget') return;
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
    // The widget may draw the first letter of the name.
    else if (text.includes('ELVO')) this.chosenMethod.set('KELVO');
    this.operation.buttonPressed?.(text);
  }

  private async findKelvo(): Promise<KelvoOnPhone> {
    const { documentNumber } = await this.user.getUserInformation();
    return this.kelvo.hasKelvoOnPhone(documentNumber);
  }

  private async validate(details: WidgetResult['details']): Promise<void> {
    if (this.like && !this.like.isRefused) {
      this.shownView.set('failed');
      return;
    }
    const { operation } = this;
    const approval = { uuidTransaction: '', ...details, token: this.token, method: this.method() };
    this.shownView.set('loading');
    this.approved = true;
    if (operation.awaitsTurn) await this.execution.awaitTurn();
    if (this.over) return;
    const taken = await this.execution.carryOut<Answer>({
      ...operation,
      visit: this.visit,
      call: (ask) => operation.validate(approval, ask),
      finish: async (answer) => {
        this.approved = false;
        const view = (await operation.finish(answer)) ?? 'authorized';
        this.chosenMethod.set('');
        if (this.view() === 'loading' && !this.requested()) this.shownView.set(view);
      },
      lost: (failure) => {
        this.approved = false;
        this.shownView.set('error');
        return operation.lost?.(failure);
      },
    });
    if (taken) return;
    this.approved = false;
    this.shownView.set('failed');
  }
}
