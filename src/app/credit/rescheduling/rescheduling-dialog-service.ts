import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import type { Refusal } from '@app/core/http/refusal';
import { LEAVE_RESCHEDULING_CONFIRM_MODAL } from '@app/shared/modal/messages/credit-messages';
import { RECAPTCHA_ERROR_MODAL, UNEXPECTED_ERROR_MODAL } from '@app/shared/modal/messages/product-messages';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { ReschedulingCodes } from './rescheduling-codes';
import {
  RESCHEDULING_DEFAULT_ERROR_MODAL,
  RESCHEDULING_MINIMUM_DEBT_MODAL,
  RESCHEDULING_NO_CARDS_MODAL,
  RESCHEDULING_NO_FACILITY_MODAL,
  RESCHEDULING_NO_TITULAR_CARD_MODAL,
  RESCHEDULING_OUT_OF_HOURS_MODAL,
  RESCHEDULING_PROCESS_ERROR_TEXT,
  RESCHEDULING_QUESTION_IDS_MODAL,
  RESCHEDULING_QUOTA_ID_MODAL,
  RESCHEDULING_RECENT_PAYMENT_MODAL,
  RESCHEDULING_SESSION_NOT_FOUND_MODAL,
  RESCHEDULING_SURVEY_ERROR_MODAL,
} from './rescheduling-messages';

const { NO_FACILITY, OUT_OF_HOURS } = ReschedulingCodes;

type Step = 'questions' | 'consult' | 'simulation' | 'code';

const everywhere = {
  [ReschedulingCodes.RECAPTCHA]: RECAPTCHA_ERROR_MODAL,
  [OUT_OF_HOURS]: RESCHEDULING_OUT_OF_HOURS_MODAL,
};
const refusals: Record<Step, Partial<Record<number, ModalOptions>>> = {
  questions: everywhere,
  consult: {
    ...everywhere,
    [NO_FACILITY]: RESCHEDULING_NO_FACILITY_MODAL,
    [ReschedulingCodes.SURVEY_ERROR]: RESCHEDULING_SURVEY_ERROR_MODAL,
    [ReschedulingCodes.QUESTION_IDS]: RESCHEDULING_QUESTION_IDS_MODAL,
    [ReschedulingCodes.RECENT_PAYMENT]: RESCHEDULING_RECENT_PAYMENT_MODAL,
    [ReschedulingCodes.MINIMUM_DEBT]: RESCHEDULING_MINIMUM_DEBT_MODAL,
    [ReschedulingCodes.NO_CARDS]: RESCHEDULING_NO_CARDS_MODAL,
    [ReschedulingCodes.NO_TITULAR_CARD]: RESCHEDULING_NO_TITULAR_CARD_MODAL,
  },
  simulation: {
    ...everywhere,
    [ReschedulingCodes.SESSION_NOT_FOUND]: RESCHEDULING_SESSION_NOT_FOUND_MODAL,
    [ReschedulingCodes.QUOTA_ID]: RESCHEDULING_QUOTA_ID_MODAL,
  },
  code: everywhere,
};
/** Of the code, below its boxes. */
const codeRefusals: Partial<Record<number, string>> = {
  [ReschedulingCodes.RECAPTCHA]: RECAPTCHA_ERROR_MODAL.message,
  [ReschedulingCodes.SESSION_NOT_FOUND]: RESCHEDULING_SESSION_NOT_FOUND_MODAL.message,
  [ReschedulingCodes.PROCESS_ERROR]: RESCHEDULING_PROCESS_ERROR_TEXT,
};

/** What the steps of a rescheduling say, and where that leads. */
@Service()
export class ReschedulingDialogService {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  /** Says why the bank does not go on. Without questions, or a plan, or at night, there is nothing left but home. */
  async tellRefusal(step: Step, code = NaN): Promise<void> {
    await this.modals.open(refusals[step][code] ?? RESCHEDULING_DEFAULT_ERROR_MODAL);
    if (step === 'questions' || code === NO_FACILITY || code === OUT_OF_HOURS) await this.goHome();
  }

  explainCodeRefusal({ code = NaN, message }: Refusal): string {
    const ownWord = ReschedulingCodes.WITH_MESSAGE.some((one) => one === code) && message;
    return ownWord || (codeRefusals[code] ?? UNEXPECTED_ERROR_MODAL.message);
  }

  async tell(message: string): Promise<void> {
    await this.modals.open({ ...UNEXPECTED_ERROR_MODAL, message });
  }

  async confirmLeaving(): Promise<void> {
    const answer = await this.modals.open(LEAVE_RESCHEDULING_CONFIRM_MODAL);
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) await this.goHome();
  }

  async goHome(): Promise<void> {
    await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }
}
