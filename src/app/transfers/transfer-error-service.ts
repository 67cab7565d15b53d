import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { type ErrorMessagesMap, getErrorTransferMessageFromFirebase } from '@app/core/cloud/configured-texts';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { StorageService } from '@app/core/phone/storage-service';
import { OPERATION_NOT_COMPLETED_MODAL } from '@app/shared/modal/messages/transfer-messages';
import type { ModalOptions, ModalResultRole } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { TransferConstants } from './transfer-constants';
import { TRANSFER_ERROR_CODE_MODALS } from './transfer-errors';

type ContactOperation = keyof typeof TransferConstants.IOP_ERROR_OPERATIONS;

/** Where the buttons of a refusal lead. The first one stays. */
const ways: Partial<Record<NonNullable<ModalResultRole>, string>> = {
  [AppConstants.MODAL_SECONDARY_PRESSED]: RouteConstants.HOME,
  [AppConstants.MODAL_THIRD_PRESSED]: HomeRoutes.TRANSFERS,
};

/** Tells why a transfer does not go on, and leads the customer home or to the other transfers. */
@Service()
export class TransferErrorService {
  private readonly cloud = inject(FirebaseService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly storage = inject(StorageService);

  async openTransferErrorModal(options: ModalOptions = OPERATION_NOT_COMPLETED_MODAL): Promise<void> {
    const answer = await this.modals.open(options);
    const way = answer && ways[answer];
    if (way) await this.navigation.navigateRoot(`/${way}`, { replaceUrl: true });
  }

  /** For transfers to contacts: the bank keeps the texts of their refusals in the cloud, by operation and code. */
  async openContactErrorModal(operation: ContactOperation, code: string | number = ''): Promise<void> {
    const texts = await this.storage.get<ErrorMessagesMap>('errorMessages');
    const { IOP_ERROR_OPERATIONS, TRANSFER_ERROR_FLOW } = TransferConstants;
    const text = getErrorTransferMessageFromFirebase(
      texts,
      String(code),
      TRANSFER_ERROR_FLOW,
      IOP_ERROR_OPERATIONS[operation],
    );
    await this.openTransferErrorModal(text ?? TRANSFER_ERROR_CODE_MODALS[code]);
  }

  /** For a page that can't even open. The bank may have put its own text into the cloud. */
  async openGeneralErrorModal(): Promise<void> {
    const message = await this.cloud.getAlertMessageFromFirebase('TRANSFER_ERROR_GENERAL').catch(() => null);
    await this.openTransferErrorModal(message ?? undefined);
  }
}
