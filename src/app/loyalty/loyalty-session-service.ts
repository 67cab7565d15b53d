import { inject, Service } from '@angular/core';
import { SignOutService } from '@app/core/auth/sign-out-service';
import type { ContactDetail } from '@app/core/data/contact-data-service';
import { answerAnyRefusal } from '@app/core/http/refusal';
import { getUserInfo } from '@app/core/session/session-values';
import { AlertService } from '@app/shared/alert/alert-service';
import { SESSION_EXPIRED_MODAL } from '@app/shared/modal/messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { redemptionRefusals } from './loyalty-errors';
import { PROCESS_TYPE } from './redeem-widget-constants';
import { type RedemptionResult, RedemptionService, type WidgetTokenAnswer } from './redemption-service';

const UNAVAILABLE = 'En estos momentos no podemos atender tu solicitud';

class NoSession extends Error {}

/** The loyalty programme has a session of its own. Without one, the customer has to sign in anew. */
@Service()
export class LoyaltySessionService {
  private readonly alerts = inject(AlertService);
  private readonly modals = inject(ModalService);
  private readonly redemptions = inject(RedemptionService);
  private readonly signOuts = inject(SignOutService);

  /** Rejects without a session. */
  async open(): Promise<ContactDetail> {
    const account = await this.redemptions.getContactDetailRedeem();
    if (!account.idSession) throw new NoSession('The loyalty programme has no session for the customer');
    return account;
  }

  /** For the authorization widget. Rejects with the bank's answer when it refuses one. */
  async getToken(sessionId: string, request: (body: object) => Promise<WidgetTokenAnswer>): Promise<string> {
    const { documentType, documentNumber } = getUserInfo()!;
    const body = { documentType, documentNumber, sessionId, processType: PROCESS_TYPE };
    const answer = await request(body).catch(answerAnyRefusal<WidgetTokenAnswer>);
    if (Number(answer.code) !== 0) throw answer;
    return answer.acccessToken;
  }

  /** Tells why there is no widget, or no code by SMS. */
  explainRefusal(reason: unknown): void {
    if (reason instanceof NoSession) {
      void this.signOut();
      return;
    }
    const { code, message } = (reason ?? {}) as Partial<WidgetTokenAnswer>;
    void this.alerts.simpleMessageError('Error', (code !== undefined && message) || UNAVAILABLE);
  }

  /** Tells why the bank did not do what was approved. */
  explain({ code, status, message }: Partial<RedemptionResult>): void {
    if (String(code) === '6' && status === 'unauthorize') void this.signOut();
    else void this.showError(redemptionRefusals[code ?? ''] ?? message);
  }

  showError(message = ''): Promise<void> {
    return this.alerts.simpleMessageError('Lo sentimos', message || UNAVAILABLE);
  }

  private async signOut(): Promise<void> {
    await this.signOuts.signOut();
    await this.modals.open(SESSION_EXPIRED_MODAL);
  }
}
