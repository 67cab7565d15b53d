import { inject, Service } from '@angular/core';
import { CustomAlertsService } from '../custom-alerts-service';
import { EnrollmentErrorTexts, RepeatCodes } from './enrollment-constants';
import type { OnboardingStepEvent } from './onboarding-step';

export type Capture = 'DNI' | 'SELFIE';

const texts = EnrollmentErrorTexts;

/** Tells the customer what the onboarding provider did not like. */
@Service()
export class KelvoErrorHandlerService {
  private readonly alerts = inject(CustomAlertsService);

  /**
   * Resolves when the customer has read it, with what is to be captured anew, if that helps. `last` is the last capture
   * of this activation.
   */
  async handleEvent(
    event: OnboardingStepEvent,
    last?: Capture,
    signal?: AbortSignal,
  ): Promise<Capture | undefined> {
    const { repeat, title = texts.title, message } = explain(event, last);
    await this.alerts.promptForCustomAction({ title, message }, {}, signal);
    return repeat;
  }
}

function explain(
  event: OnboardingStepEvent,
  last?: Capture,
): { title?: string; message: string; repeat?: Capture } {
  switch (event.code) {
    case '0301':
      return { message: texts.dni, repeat: last };
    case RepeatCodes.DNI:
      return { message: texts.dni, repeat: 'DNI' };
    case RepeatCodes.SELFIE:
      return { message: texts.selfie, repeat: 'SELFIE' };
    case '01':
      return { message: texts.request };
    case '04':
    case '07': {
      const [title, message] = (event.mensaje ?? event.message ?? '').split('|');
      return { title: title || texts.title, message: message || texts.default };
    }
    default:
      return { message: texts.default };
  }
}
