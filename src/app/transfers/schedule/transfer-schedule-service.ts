import { inject, Service } from '@angular/core';
import { SharedRequest } from '@app/core/data/shared-request';
import {
  type TRANSFER_SCHEDULE_ACCEPT_MODAL,
  TRANSFER_SCHEDULE_MODAL,
} from '@app/shared/modal/messages/transfer-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { TransferService, type TransferScheduleShift } from '../transfer-service';
import { TransfersScheduleModalComponent } from './transfers-schedule-modal-component';

/** Shows at which hours the bank sends money to other banks. */
@Service()
export class TransferScheduleService {
  private readonly modals = inject(ModalService);
  private readonly transfers = inject(TransferService);
  private readonly shifts = new SharedRequest<TransferScheduleShift[]>();

  /** Resolves when the customer has read them. Rejects when the bank does not tell them. */
  async openTransfersScheduleModal(
    texts: typeof TRANSFER_SCHEDULE_MODAL | typeof TRANSFER_SCHEDULE_ACCEPT_MODAL = TRANSFER_SCHEDULE_MODAL,
  ): Promise<void> {
    const { title, nonWorkingDayMessage, primaryButtonText } = texts;
    const shiftsSchedule = await this.shifts.get(() => this.transfers.getShiftsScheduleWeb());
    await this.modals.show(TransfersScheduleModalComponent, title, {
      title,
      shiftsSchedule,
      nonWorkingDayMessage,
      primaryButtonText,
    });
  }
}
