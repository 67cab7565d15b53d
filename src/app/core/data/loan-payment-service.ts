import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import { answerAnyRefusal } from '@app/core/http/refusal';
import { completeList, entriesLike, isLike, readableList, withTexts } from '@app/core/utils/shapes';
import { DeviceService } from './device-service';
import { MonitorInputService } from './monitor-input-service';
import type { ParameterValue } from './parameter-value';
import type { PaymentExecutionResult, PaymentValidationResult } from './payment-results';

/** The code of an answer to a customer who has none. */
export const NO_LOANS = 11;

const LOANS = '/product/loans';

export interface LoanProducts {
  /** Above 0 for an error; 11 when the customer has no current loan. */
  code: number;
  sessionId: string;
  loansList: LoanRecord[];
}

export interface LoanRecord {
  identification: string;
  accountNumber: string;
  loanNumber: string;
  /** The loan's name, as the customer knows it. */
  description: string;
  loansType: string;
  productCode: string;
  /** "CURRENT" while the loan runs. */
  status: string;
  currencySymbol: string;
  /** Due now. */
  deferredDuesAmount: number;
  totalDebtAmount: number;
  numberPaidDues: number;
  paidDueAmount: number;
  /** Instalments in total. */
  paymentTime: number;
  totalLoanAmount: number;
  capitalAmount: number;
  tcea: number;
  loanDisbursementDate: string;
  expiredDate: string;
  /** DD/MM/YYYY */
  paymentDueDate: string;
}

export interface QuotaPendingRequest {
  identification: string;
  accountNumber: string;
  sessionId: string;
}

/** The oldest instalment that waits for its payment. */
export interface QuotaPending {
  /** 0 when none is due. */
  quotaAmount: number;
  duePaymentDate?: string;
  amountFee: number;
  /** Late interest. */
  paymentTerms: number;
  totalAmount: number;
  numberOfDuesPending: number;
  email: string;
  sessionId: string;
  hasLateFee: boolean;
}

export interface LoanPaymentValidationRequest {
  sessionId: string;
  email: string;
  isTermsConditionAccepted: 0 | 1;
  /** Where the money comes from: a debit card of any bank, or a savings account of this one. */
  entityIdentification: 'NBZ' | 'AHR';
}

export type LoanPaymentRequest =
  | { entityIdentification: 'NBZ'; sessionId: string; tokenId: string }
  | { entityIdentification: 'AHR'; sessionId: string; account: string };

/** "PT" pays the whole debt, "AC" the next instalments. */
export type ProductDebtFlow = 'PT' | 'AC';

export interface TotalDebtValidationRequest {
  sessionId: string;
  email: string;
  accountNumber: string;
  productDebtFlow: ProductDebtFlow;
  identification: string;
}

export interface TotalDebtValidation {
  code: number;
  email: string;
  /** What pays off the whole debt today. */
  totalTiramoDebt: number;
  /** For an advance: the next instalments, in order. */
  listQuotaData: { totalAmount: number }[];
}

export interface TotalDebtRequest {
  sessionId: string;
  /** The savings account that pays. */
  account: string;
  productDebtFlow: ProductDebtFlow;
  /** 0 for the whole debt. */
  numberOfDues: number;
}

/** Lists the bank's loans other than Tiramo, pays their instalments and pays them ahead of time. */
@Service()
export class LoanPaymentService {
  private readonly http = inject(HttpService);
  private readonly device = inject(DeviceService);
  private readonly monitor = inject(MonitorInputService);

  /** The loans that can be paid here. */
  getLoanPaymentInformation(): Promise<LoanProducts> {
    return this.getLoans('payment-information');
  }

  /** All loans. */
  getLoanInformation(): Promise<LoanProducts> {
    return this.getLoans('information');
  }

  async getQuotaPending(request: QuotaPendingRequest): Promise<QuotaPending> {
    const answer = await this.queryWithIp<QuotaPending>('quota-pending', request);
    if (!isLike(answer, { sessionId: '' })) throw new Error('The answer holds no instalment');
    return answer;
  }

  validateNiubizProcess(request: LoanPaymentValidationRequest): Promise<PaymentValidationResult> {
    const answer = this.queryWithIp<PaymentValidationResult>('payment/validate-process', request);
    return answer.catch(answerAnyRefusal<PaymentValidationResult>);
  }

  executionLoanPayments(request: LoanPaymentRequest): Promise<PaymentExecutionResult> {
    return this.execute('execution', request);
  }

  /** A refusal is a failure. */
  async validateTotalDebt(request: TotalDebtValidationRequest): Promise<TotalDebtValidation> {
    const acceptance = { isTermsConditionAccepted: 1, entityIdentification: 'AHR' };
    const body = { ...request, ...acceptance };
    const answer = await this.query<TotalDebtValidation>('payment/validate-total-debt', body);
    if (String(answer?.code) !== '0') throw new Error('The bank gives no amount');
    // With a gap in the list, an advance would seem to cost less than the bank takes.
    const instalments = request.productDebtFlow === 'AC' ? answer.listQuotaData : [];
    return { ...answer, listQuotaData: completeList(instalments, { totalAmount: 0 }) };
  }

  executionTotalDebt(request: TotalDebtRequest): Promise<PaymentExecutionResult> {
    return this.execute('execution-total-debt', { ...request, entityIdentification: 'AHR' });
  }

  /** In which ways loans may be paid ahead of time now. */
  async getEnabledAdvancePayment(): Promise<ProductDebtFlow[]> {
    const { value } = await this.http.get<ParameterValue>('/parameterhbk/CPFP');
    const options = entriesLike(JSON.parse(value), { name: '', value: '' });
    return (['AC', 'PT'] as const).filter(
      (flow) => options.find(({ name }) => name === flow)?.value === 'true',
    );
  }

  private async getLoans(path: string): Promise<LoanProducts> {
    const answer = await this.queryWithIp<LoanProducts>(path);
    const isReadable = isLike(answer, {}) && (answer.loansList || [0, NO_LOANS].includes(answer.code ?? 0));
    if (!isReadable) throw new Error('The answer holds no loans');
    const loans = readableList<LoanRecord>(answer.loansList ?? [], { accountNumber: '' });
    const loansList = loans.map((loan) => ({
      ...loan,
      description: withTexts(loan, 'description').description || 'Préstamo',
    }));
    return { ...answer, loansList };
  }

  private async queryWithIp<T>(path: string, request?: object): Promise<T> {
    const { ip: clientIp } = await this.device.getIP();
    return this.query(path, { clientIp, ...request });
  }

  private query<T>(path: string, body: object): Promise<T> {
    return this.http.query(`${LOANS}/${path}`, body);
  }

  private async execute(path: string, request: object): Promise<PaymentExecutionResult> {
    const monitorInputFront = await this.monitor.getMonitorInput();
    return this.http.post(`${LOANS}/payment/${path}`, { ...request, monitorInputFront });
  }
}
