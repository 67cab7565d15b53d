import { inject, Service } from '@angular/core';
import type { Approval, AuthorizationMethod } from '@app/authorization/authorization';
import { IdnowService } from '@app/authorization/idnow-service';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { EmptyAccount, type PassiveAccount } from '@app/core/data/passive-account';
import {
  type AuthorizedLoan,
  type LoanDisbursementRequest,
  type LoanDisbursementResult,
  type LoanProductCode,
  type LoanSaveAccountResult,
  SimulatorService,
} from '@app/core/data/simulator-service';
import { answerRefusal, type Refusal } from '@app/core/http/refusal';
import { isLike, withTexts } from '@app/core/utils/shapes';
import type { Ask } from '@app/shared/execution/execution-service';
import { type ExtraAccount, isAtOtherBank, type LoanDetailNavState, productOf } from '../cash-loan';
import { KwantaConstants } from '../kwanta-constants';
import { policyRefusals } from './disbursement-errors';

const { CODE_OFFER_INACTIVE } = CashLoanConstants;
const POLICIES = Object.keys(policyRefusals).map(Number);

export type TransferType = LoanDisbursementRequest['transferType'];

/** How a disbursement ended. */
export interface Disbursement extends Refusal {
  /** What the bank refused: to open the account or note it, or to lend. Else the money of an approved loan did not move. */
  refused?: 'account' | 'loan';
  /** Once the money has moved. */
  paidOut?: LoanDisbursementResult & { account: PassiveAccount | ExtraAccount };
}

/** The first call of each loan approves it, the others move its money. */
type Calls = [
  approve: (request: LoanDisbursementRequest) => Promise<LoanDisbursementResult>,
  ...move: (() => Promise<Refusal>)[],
];

/** Has the bank pay out a loan that the customer has approved. */
@Service()
export class LoanDisbursementService {
  private readonly idnow = inject(IdnowService);
  private readonly simulator = inject(SimulatorService);

  private readonly calls: Record<LoanProductCode, Calls> = {
    '005': [(request) => this.simulator.disbursementLoan(request)],
    '001': [(request) => this.simulator.disbursementLoanTiramo(request), () => this.simulator.transferLoan()],
    '032': [
      (request) => this.simulator.disbursementLoanRTiramo(request),
      () => this.simulator.cancelPreviousLoanRTiramo(),
      () => this.simulator.transferLoanRTiramo(),
    ],
  };

  /** One call after the other. The first that the bank refuses is the last. */
  async disburse(
    loan: LoanDetailNavState,
    transferType: TransferType,
    approval: Approval,
    ask: Ask,
  ): Promise<Disbursement> {
    const { destinationAccount: destination, offeringData, simulatorOption } = loan;
    const productCode = productOf(offeringData);
    const otherBank = isAtOtherBank(destination) ? destination : undefined;
    const authorized: AuthorizedLoan = {
      productCode,
      simulatorKey: simulatorOption.keySimulator,
      simulatorSelectedKey: simulatorOption.hashCode,
      cciDestination: otherBank?.cci ?? '',
      typeAuth: nameMethod(approval.method),
      uuidDevice: this.idnow.activatedDevice,
      uuidTransaction: approval.uuidTransaction,
      authToken: approval.token,
    };

    const receiver = await this.findReceiver(loan, authorized, ask);
    if (receiver.code !== 0) return { ...receiver, refused: 'account' };
    if (!isLike(receiver, { hashAccountNumber: '', hashInterbankAccountCode: '' }))
      throw new Error('The answer names no account');

    const [approve, ...moves] = this.calls[productCode];
    const approved = await ask(() =>
      read(
        approve({
          ...authorized,
          email: '',
          accountNumber: receiver.hashAccountNumber,
          cciAccountNumber: receiver.hashInterbankAccountCode,
          bankDestination: otherBank?.bankName ?? KwantaConstants.OWN_BANK_NAME,
          sessionId: receiver.sessionId,
          transferType: otherBank ? transferType : 'inmediate',
        }),
      ),
    );
    if (approved.code !== 0) return { ...approved, refused: 'loan' };
    for (const move of moves) {
      const moved = await ask(() => read(move()));
      if (moved.code !== 0) return moved;
    }
    return {
      code: 0,
      // The bank may leave out how it paid. The receipt needs a text.
      paidOut: {
        ...withTexts(approved, 'transferType'),
        account: destination === 'newAccount' ? toAccount(receiver) : destination,
      },
    };
  }

  /** Only an account that the customer has here is known to the bank as it is. */
  private async findReceiver(
    { destinationAccount: destination, offeringData }: LoanDetailNavState,
    authorized: AuthorizedLoan,
    ask: Ask,
  ): Promise<LoanSaveAccountResult> {
    if (destination === 'newAccount' || isAtOtherBank(destination)) {
      const productIdentification = offeringData.accountPassiveObject.flat()[0].value;
      const request = { ...authorized, productIdentification };
      return ask(() => read(this.simulator.createAccount(request), [...POLICIES, CODE_OFFER_INACTIVE]));
    }
    return {
      code: 0,
      hashAccountNumber: destination.hashAccount,
      hashInterbankAccountCode: destination.hashCCI,
      accountNumber: destination.account,
      interbankAccountCode: destination.cci,
      sessionId: '',
    };
  }
}

/** As the bank calls the way in which the customer has approved. */
export function nameMethod(method: AuthorizationMethod): string {
  return method ? `W${method}` : 'SMS';
}

/** A refusal may also come as a failed call that explains itself. */
function read<Answer extends Refusal>(call: Promise<Answer>, reasons = POLICIES): Promise<Answer> {
  return call.catch((failure) => answerRefusal<Answer>(failure, reasons));
}

function toAccount({ accountNumber, interbankAccountCode }: LoanSaveAccountResult): PassiveAccount {
  return { ...EmptyAccount, account: accountNumber, cci: interbankAccountCode };
}
