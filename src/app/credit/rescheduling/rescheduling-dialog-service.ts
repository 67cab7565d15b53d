import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import type { Refusal } from '@app/core/http/refusal';
import { LEAVE_RESCHEDULING_CONFIRM_MODAL } from '@app/shared/modal/messages/credit-messages';
import { UNEXPECTED_ERROR_MODAL } from '@app/shared/modal/messages/product-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { ReschedulingCodes } from './rescheduling-codes';
import {
  RESCHEDULING_DEFAULT_ERROR_MODAL,
  reschedulingCodeRefusals,
  reschedulingRefusals,
  type ReschedulingStep,
} from './rescheduling-errors';

const { NO_FACILITY, OUT_OF_HOURS } = ReschedulingCodes;

/** What the steps of a rescheduling say, and where that leads. */
@Service()
export class ReschedulingDialogService {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  /** Says why the bank does not go on. Without questions, or a plan, or at night, there is nothing left but home. */
  async tellRefusal(step: ReschedulingStep, code = NaN): Promise<void> {
    await this.modals.open(reschedulingRefusals[step][code] ?? RESCHEDULING_DEFAULT_ERROR_MODAL);
    if (step === 'questions' || code === NO_FACILITY || code === OUT_OF_HOURS) await this.goHome();
  }

  explainCodeRefusal({ code = NaN, message }: Refusal): string {
    const ownWord = ReschedulingCodes.WITH_MESSAGE.some((one) => one === code) && message;
    return ownWord || (reschedulingCodeRefusals[code] ?? UNEXPECTED_ERROR_MODAL.message);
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
