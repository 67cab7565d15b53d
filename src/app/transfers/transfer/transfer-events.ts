import type { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { TRANSFER_AUTH_GA4_TAGS, TRANSFER_GA4_TAGS } from '../transfer-ga4-tags';
import { TransferTypes, type TransferType } from '../transfer-types';

interface Entry {
  event: string;
  TAG: object;
}

const {
  CONTINUE_TRANSFER_ACC_BTN,
  CONTINUE_TRANSFER_ACC_THIRD_BTN,
  CONTINUE_TRANSFER_STEP_DATA_AMOUNT_THIRD_PGE,
  CONTINUE_TRANSFER_STEP_DATA_DIF_OWN_ACCOUNT_PGE,
  CONTINUE_TRANSFER_STEP_DATA_THIRD_PGE,
  TRANSFER_OPTION_SELECTED_PGE,
} = TRANSFER_GA4_TAGS;

const amountShown = named(CONTINUE_TRANSFER_STEP_DATA_AMOUNT_THIRD_PGE.TAG);

/** For a transfer to another customer: what is sent at each question when the customer goes on, and back. */
const onNext: Record<number, Entry[]> = {
  1: [
    named(CONTINUE_TRANSFER_STEP_DATA_DIF_OWN_ACCOUNT_PGE.TAG2),
    named(CONTINUE_TRANSFER_STEP_DATA_THIRD_PGE.TAG),
  ],
  2: [named(CONTINUE_TRANSFER_STEP_DATA_THIRD_PGE.TAG1), amountShown],
  3: [CONTINUE_TRANSFER_ACC_THIRD_BTN],
};
const onBack: Record<number, Entry[]> = { 2: [amountShown], 3: [CONTINUE_TRANSFER_ACC_THIRD_BTN] };

/** By a word of the button in the authorization widget. The first one that fits counts. */
const widgetButtons: [word: string, Entry][] = [
  ['SMS', TRANSFER_AUTH_GA4_TAGS.SMS_BTN],
  ['ELVO', TRANSFER_AUTH_GA4_TAGS.KELVO_BTN],
  ['REENVIAR', TRANSFER_AUTH_GA4_TAGS.RESEND_SMS_BTN],
  ['ACTIVAR', TRANSFER_AUTH_GA4_TAGS.KELVO_ACTIVE_BTN],
  ['OLVID', TRANSFER_AUTH_GA4_TAGS.FORGOT_KELVO_BTN],
  ['RECHAZAR', TRANSFER_AUTH_GA4_TAGS.REFUSE_KELVO_BTN],
];

/** Reports how far the customer gets with a transfer within the bank. */
export class TransferEvents {
  private readonly betweenOwnAccounts: boolean;

  constructor(
    private readonly analytics: GoogleAnalyticsService,
    private readonly type: TransferType,
  ) {
    this.betweenOwnAccounts = type === TransferTypes.OWN_ACCOUNTS;
  }

  pageOpened(): void {
    const { event, TAG, TAG1 } = TRANSFER_OPTION_SELECTED_PGE;
    this.send({ event, TAG: this.betweenOwnAccounts ? TAG : TAG1 });
  }

  wentOn(question: number): void {
    const entries = this.betweenOwnAccounts ? [CONTINUE_TRANSFER_ACC_BTN] : onNext[question];
    entries.forEach((entry) => this.send(entry));
  }

  wentBack(question: number, answered: boolean): void {
    if (question < 3 || answered) onBack[question].forEach((entry) => this.send(entry));
  }

  authorizationShown(): void {
    this.send(TRANSFER_AUTH_GA4_TAGS.AUTHORIZE_OPTIONS_PGE);
  }

  widgetButtonPressed(text: string): void {
    const button = widgetButtons.find(([word]) => text.includes(word));
    if (button) this.send(button[1]);
  }

  private send({ event, TAG }: Entry): void {
    this.analytics.gtagPushEvent(event, { ...TAG, sub_category: this.type.subCategory });
  }
}

/** Some entries carry the event's name among their parameters. */
function named(TAG: { event: string }): Entry {
  return { event: TAG.event, TAG };
}
