import { inject, Service } from '@angular/core';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { SyneriseService } from '@app/core/analytics/synerise-service';

const { AUTH_SMS, BTN_CLICK_EVENT, OWN_BANK } = LoanAnalyticsEvents;
const { LOANS_SEMIAUTOMATICO_BTN_KWANTA, LOANS_SEMIAUTOMATICO_KWANTA } = HomeLoanEvents;

const atBank = { destination_bank: OWN_BANK };
const bySms = { ...atBank, auth_method: AUTH_SMS };

/** The steps of the page, then the receipt, each with what is known by then. */
const steps: readonly LoanEventParams[] = [
  { product: 'selecciona el monto deseado', step: 'step seleccionar monto' },
  { product: 'detalle de tu kwanta', step: 'step detalles' },
  { product: 'cuenta destino en banco zelmar', step: 'step cuenta destino', ...atBank },
  { product: 'autorizacion', step: 'step autorizacion', ...bySms },
  { product: 'gracias', step: 'step aceptacion', ...bySms },
];
export const RECEIPT_STEP = steps.length;

interface ReportedKwanta {
  amount: number;
  months: number;
}

/** Reports how customers get on with a ready-made Kwanta. */
@Service()
export class KwantaEventsService {
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly engagement = inject(SyneriseService);

  /** One of the kinds of `LoanAnalyticsEvents`, at a step from 1 on. A click names its button. */
  report(kind: string, step: number, loan?: ReportedKwanta, button?: string): LoanEventParams {
    const event = {
      ...(kind === BTN_CLICK_EVENT ? LOANS_SEMIAUTOMATICO_BTN_KWANTA : LOANS_SEMIAUTOMATICO_KWANTA),
      ...steps[step - 1],
      ...(loan && { amount: loan.amount, fee: loan.months }),
      ...(button && { product: button }),
    };
    void this.analytics.gtagPushEventWithId(kind, event);
    return event;
  }

  /** Tells the engagement vendor, too. */
  reportEverywhere(kind: string, step: number, loan: ReportedKwanta, button?: string): void {
    this.engagement.trackEvent(kind, this.report(kind, step, loan, button));
  }
}
