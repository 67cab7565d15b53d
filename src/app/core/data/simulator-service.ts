import { inject, Service } from '@angular/core';
import { LoanOfferConstants } from '@app/core/constants/loan-offer-constants';
import { HttpService } from '@app/core/http/http-service';
import { answerAnyRefusal } from '@app/core/http/refusal';
import { DeviceService } from './device-service';
import { MonitorInputService } from './monitor-input-service';
import { ACCOUNT_DECLARATIONS, describePage } from './request-fields';
import { ResponseLog } from './response-log';

const { LEAD_EXECUTION_CODE, ORIGIN_LOAN_PWA } = LoanOfferConstants;
const LOANS = '/financialsoffers/loans';

/** "005" Kwanta, "001" Tiramo, "032" renewal of a Tiramo loan. */
export type LoanProductCode = '005' | '001' | '032';

export interface LoanSimulationRequest {
  codeProduct: LoanProductCode;
  principalAmount: number;
  /** Instalments, as the list of terms gives them. */
  paymentTerm: number | string;
  /** Day of the month; 0 for Kwanta, which follows the card. */
  paymentDay: number;
  /** Months. */
  gracePeriod: number;
  insuranceReliefWithReturn: boolean;
  amountMinOfferFirebase: number;
  amountMaxOfferFirebase: number;
  /** Tiramo only. */
  hasLifeInsurance?: boolean;
  /** Empty to keep the number that the bank knows. */
  cellphone: string;
}

export interface LoanSimulationResponse {
  /** 0 simulated, 624 above the customer's limit; `message` explains any other. */
  code: number;
  message: string;
  /** Names this simulation in the disbursement. */
  hashCode: string;
  /** The first one is preselected. */
  loanSimulator: LoanSimulatorOption[];
  /** Tiramo only, as the next two. */
  amount?: number;
  contractedAmount?: number;
  /** Premium of the life insurance. */
  prime?: number;
}

export interface LoanSimulatorOption {
  hashCode: string;
  term: number;
  amountToPayMonthly: number;
  tcea: number;
  firstPaymentDateStr: string;
  /** Tiramo only, as all that follow. */
  tea?: number;
  tem?: number;
  /** What the Tiramo screens call TCEA. */
  chargeRate?: number;
  rateInsuranceRelief?: number;
  duesLoan?: LoanDue[];
}

/** A row of the instalment schedule. */
export interface LoanDue {
  numberOfDues: number;
  expiryDateStr: string;
  dueCapitalAmount: number;
  amountReliefInsurance: number;
  requestedSettlementAmount: number;
  accruedInterestAmount: number;
  totalDueAmount: number;
}

/** What the customer authorized, and how. */
export interface AuthorizedLoan {
  productCode: LoanProductCode;
  simulatorKey: string;
  /** Empty when no option was chosen. */
  simulatorSelectedKey: string;
  /** The account at another bank; empty for one of this bank. */
  cciDestination: string;
  /** "SMS" until the customer picks a factor in the widget, then "WSMS" or "WKELVO". */
  typeAuth: string;
  uuidDevice: string;
  uuidTransaction: string;
  authToken: string;
}

export interface LoanSaveAccountRequest extends AuthorizedLoan {
  /** Type of the savings account to open. */
  productIdentification: string;
}

export interface LoanSaveAccountResult {
  /** 0 opened, 622 the offer is closed now. */
  code: number;
  hashAccountNumber: string;
  hashInterbankAccountCode: string;
  accountNumber: string;
  interbankAccountCode: string;
  sessionId: string;
}

export interface LoanDisbursementRequest extends AuthorizedLoan {
  email: string;
  /** Hashed, as is `cciAccountNumber`. */
  accountNumber: string;
  cciAccountNumber: string;
  bankDestination: string;
  /** From `createAccount`; empty when no account was opened. */
  sessionId: string;
  transferType: 'deferred' | 'inmediate';
}

export interface LoanDisbursementResult {
  /** 0 disbursed, 622 the offer is closed now; Tiramo: 600 and 601 refused by the bank's policies. */
  code: number;
  message: string;
  disbursementDate: string;
  transactionalSerialNumber: string;
  transferType: string;
  /** Tiramo only. */
  totalTiramoDebt?: number;
}

/** The running Tiramo loan that a renewal would pay off. */
export interface ReengagementDetail {
  code: number;
  loansInformation: {
    /** Only "2" lets the renewal go on online. */
    originLoan: string;
    originalAmount: number;
    paidDueAmount: number;
    numberOfDues: number;
    deferredDuesAmount: number;
    capital: number;
    interest: number;
    insurance: number;
    balanceInFavor: number;
    totalTiramoDebt: number;
    minimumDisbursementAmount: number;
  };
}

export interface BankListEntry {
  /** The three digits that begin the bank's interbank codes. */
  code: string;
  name: string;
  shortName: string;
}

/** Stands in the requests for the SMS code of a customer who authorized in the widget. */
const NO_SMS_CODE = '505050';

/** The bank's cash loans (Kwanta, Tiramo and its renewal), from the simulation to the money. */
@Service()
export class SimulatorService {
  private readonly http = inject(HttpService);
  private readonly device = inject(DeviceService);
  private readonly monitor = inject(MonitorInputService);
  private readonly log = inject(ResponseLog);

  simulate(request: LoanSimulationRequest): Promise<LoanSimulationResponse> {
    return this.simulateAt('simulatorV2', request);
  }

  simulateTiramo(request: LoanSimulationRequest): Promise<LoanSimulationResponse> {
    return this.simulateAt('tiramo/simulator', request);
  }

  /** The numbers of instalments on offer for an amount. */
  getQuotesV2(request: {
    principalAmount: number;
    codeProduct: LoanProductCode;
  }): Promise<{ months: number[] }> {
    return this.query('installments-by-amountsv2', request);
  }

  /** Whether the customer can have the life insurance; `TiramoConstants` explains the codes. */
  async retrieveInsurance(amount: number, lifeInsuranceEnable: boolean): Promise<{ code: number }> {
    const { ip } = await this.device.getIP();
    return this.query('tiramo/retrieve-insurance', { ip, amount, lifeInsuranceEnable });
  }

  /** Notes how far the customer has come. Nobody waits for it, and its failure changes nothing. */
  GenerateLoan(step: string, codeProduct: LoanProductCode): void {
    this.post('generate-lead', { step, codeProduct }).catch(() => undefined);
  }

  /** `access_token` starts the authorization widget. */
  getWidgetToken(sessionId: string, productCode: LoanProductCode): Promise<{ access_token: string }> {
    return this.post('widgettoken', { sessionId, productCode });
  }

  /** Opens the savings account that will receive the money, or makes the one at another bank known. */
  async createAccount(request: LoanSaveAccountRequest): Promise<LoanSaveAccountResult> {
    return this.post('save-accountV2', {
      ...request,
      ...ACCOUNT_DECLARATIONS,
      ...describePage(),
      ...(await this.describeDevice()),
      pinSMS: NO_SMS_CODE,
    });
  }

  async disbursementLoan(loan: LoanDisbursementRequest): Promise<LoanDisbursementResult> {
    const request = await this.completeDisbursement(loan);
    return this.log.follow(this.post<LoanDisbursementResult>('disbursement-automaticV2', request), {
      collection: 'voucherResponses',
      fields: { serviceName: 'disbursementLoan' },
      request,
    });
  }

  /** Approves a new Tiramo loan. `transferLoan` then moves the money. */
  async disbursementLoanTiramo(loan: LoanDisbursementRequest): Promise<LoanDisbursementResult> {
    return this.post('tiramo/disbursement-automatic', await this.completeDisbursement(loan));
  }

  transferLoan(): Promise<{ code: number }> {
    return this.post('tiramo/transfer-loan');
  }

  detailDebitRTiramo(): Promise<ReengagementDetail> {
    return this.query('reengagementtiramo/detail-debt');
  }

  /** Approves a renewal. The next call pays off the previous loan, and the one after it moves the rest. */
  async disbursementLoanRTiramo(loan: LoanDisbursementRequest): Promise<LoanDisbursementResult> {
    return this.post('reengagementtiramo/disbursement', await this.completeDisbursement(loan));
  }

  cancelPreviousLoanRTiramo(): Promise<{ code: number }> {
    return this.post('reengagementtiramo/cancel-previous-loan');
  }

  transferLoanRTiramo(): Promise<{ code: number }> {
    return this.post('reengagementtiramo/transfer-loan');
  }

  getBanks(): Promise<BankListEntry[]> {
    return this.http.get('/parameterhbk/list-banks');
  }

  savePromotional(promotional: object): Promise<unknown> {
    return this.post('save-promotional', promotional);
  }

  customerDataLoan(): Promise<unknown> {
    return this.query('customer-dataV2');
  }

  /** The older way to ask for the numbers of instalments. */
  getQuotes(request: object): Promise<unknown> {
    return this.query('installments-by-amounts', request);
  }

  sendSmsToken(): Promise<unknown> {
    return this.post('send-smsV2');
  }

  getCommissions(transfer: object): Promise<unknown> {
    return this.query('commissions-interbank', transfer);
  }

  customerAgreement(agreement: object): Promise<unknown> {
    return this.post('customer-agreement', agreement);
  }

  private simulateAt(path: string, simulation: LoanSimulationRequest): Promise<LoanSimulationResponse> {
    const request = {
      ...simulation,
      contactType: '',
      hashCode: '',
      aditionalterms: [],
      isValWidget: true,
      originLoanPwa: sessionStorage.getItem(ORIGIN_LOAN_PWA),
      executionCode: sessionStorage.getItem(LEAD_EXECUTION_CODE),
    };
    const answer = this.query<LoanSimulationResponse>(path, request);
    return this.log.follow(answer.catch(answerAnyRefusal<LoanSimulationResponse>), {
      collection: 'simulationResponses',
      fields: { serviceName: 'simulate', token: '' },
      request,
      failures: false,
    });
  }

  private async completeDisbursement(loan: LoanDisbursementRequest): Promise<object> {
    return {
      ...loan,
      ...(await this.describeDevice()),
      pinSms: NO_SMS_CODE,
      reference: location.href,
      executionCode: sessionStorage.getItem(LEAD_EXECUTION_CODE) ?? '',
      originLoanPwa: sessionStorage.getItem(ORIGIN_LOAN_PWA),
      personalDataProtectionAccepted: 0,
      termsConditionAccepted: 0,
      baseCurrency: 0,
    };
  }

  /** Tells the bank where an authorized request comes from. */
  private async describeDevice(): Promise<object> {
    const monitorInputFront = await this.monitor.getMonitorInput();
    return {
      isValWidget: true,
      clientIp: monitorInputFront.ip,
      userAgent: navigator.userAgent.toLowerCase(),
      monitorInputFront,
    };
  }

  private query<T>(path: string, body?: object): Promise<T> {
    return this.http.query(`${LOANS}/${path}`, body);
  }

  private post<T>(path: string, body?: object): Promise<T> {
    return this.http.post(`${LOANS}/${path}`, body);
  }
}
