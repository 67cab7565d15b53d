import { inject } from '@angular/core';
import { Authorization, type AuthorizedOperation } from '@app/authorization/authorization';
import { answerAnyRefusal, answerRefusal } from '@app/core/http/refusal';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { TRANSFER_TRANSACTION_INFO, TransferConstants } from './transfer-constants';
import { TRANSFER_ERROR_CODE_MODALS } from './transfer-errors';
import { TransferErrorService } from './transfer-error-service';
import type {
  TransferResult,
  TransferValidateRequest,
  TransferWidgetTokenResponse,
} from './transfer-service';

interface AuthorizedTransfer extends Pick<
  AuthorizedOperation<TransferResult>,
  'transactionData' | 'finish' | 'buttonPressed'
> {
  /** Tells the bank of the transfer that the customer has settled on. */
  request: () => Promise<TransferWidgetTokenResponse>;
  /** Has the bank carry it out. */
  validate: (approval: TransferValidateRequest) => Promise<TransferResult>;
  /** Asks for the balances again: a refusal may be the first word of a change. */
  renew: () => unknown;
  /** What to say to refusals that only this kind of transfer meets. */
  refusals?: Partial<Record<string, ModalOptions>>;
  /** True when the page answers a refused token itself. */
  refused?: (answer: Partial<TransferWidgetTokenResponse>) => boolean;
}

/** The authorization of a transfer, wherever its money goes. Explains itself when the bank refuses it. */
export function authorizeTransfer(transfer: AuthorizedTransfer): Authorization<TransferResult> {
  const errors = inject(TransferErrorService);
  const { request, validate, renew, refusals, refused, finish, ...operation } = transfer;
  let sessionId = '';

  return new Authorization<TransferResult>({
    ...operation,
    doubt: 'balance',
    transactionInfo: TRANSFER_TRANSACTION_INFO,
    getToken: async () => {
      const answer = await request().catch(answerAnyRefusal<TransferWidgetTokenResponse>);
      if (String(answer.code) !== '0') throw answer;
      sessionId = answer.sessionKey;
      return answer.acccessToken;
    },
    refused: (reason) => {
      renew();
      const answer = (reason ?? {}) as Partial<TransferWidgetTokenResponse>;
      if (refused?.(answer)) return;
      const { code = '' } = answer;
      void errors.openTransferErrorModal(refusals?.[code] ?? TRANSFER_ERROR_CODE_MODALS[code]);
    },
    validate: ({ token, uuidTransaction, method }) =>
      validate({
        sessionId,
        authWidgetToken: token,
        uuidTransaction,
        TransferAuthorizationMethod: method,
      }).catch((failure) =>
        answerRefusal(failure, Object.keys({ ...TRANSFER_ERROR_CODE_MODALS, ...refusals })),
      ),
    finish: (result) => {
      if (result.code !== TransferConstants.TRANSFER_SUCCESS_CODE) renew();
      return finish(result);
    },
  });
}
