import { inject, Service } from '@angular/core';
import { OpenAccountReasons, OpenAccountStorageKeys } from '@app/core/constants/open-account-steps';
import { HttpService } from '@app/core/http/http-service';
import { getChannelCode } from '@app/core/phone/platform';
import { isLike } from '@app/core/utils/shapes';
import { MonitorInputService } from './monitor-input-service';
import { ACCOUNT_DECLARATIONS, describePage } from './request-fields';
import { SharedRequest } from './shared-request';

/** An opening session, and the accounts that the customer may open in it. */
export interface BlackListResult {
  sessionId: string;
  isBlackList: boolean;
  /** Account codes. The order breaks ties. */
  accountType: string[];
}

export interface OpenAccountClientData {
  dataClient: { cellphone: string; email: string; documentNumber: string; fullName: string };
  /** The employer, for salary accounts. */
  dataCompany?: { ruc: string; company: string; riskLevel: string };
  dataCurrency: OpenAccountCurrency[];
  /** Ranges of net salary to choose from. */
  dataAmountNetSoles: string[];
  dataAmountNetDollars: string[];
}

export interface OpenAccountCurrency {
  /** As shown, such as "Soles". */
  currency: string;
  code: 'PEN' | 'USD';
}

export interface OpenAccountLogEntry {
  reasonIdentification: string;
  stepIdentification: string;
  /** Account code. */
  typeAccount: string;
}

export interface OpenAccountRegisterRequest {
  /** Account code. */
  productIdentification: string;
  currency: 'PEN' | 'USD';
  sessionId: string;
  /** Token of the authorization widget. */
  authToken: string;
  /** The employer and the range of net salary; empty where the account does not ask for them. */
  bussinessName: string;
  ruc: string;
  netAmountRanges: string;
}

export interface OpenAccountRegisterResult {
  /** 1 when the account is open. */
  code: number;
  accountNumber: string;
  interbankAccountCode: string;
}

const OPEN_ACCOUNT = '/productshbk/passive/openAccount';
const NO_CHANNEL = {};

/** Opens savings accounts online. */
@Service()
export class OpenAccountService {
  private readonly http = inject(HttpService);
  private readonly monitor = inject(MonitorInputService);

  private readonly blackList = new SharedRequest<BlackListResult>();

  /** Asks once in a session. */
  checkBlackList(): Promise<BlackListResult> {
    return this.blackList.get(async () => {
      const monitorInput = await this.describeDevice();
      const answer = await this.post<BlackListResult>('checkBlackList', {
        captchaResponse: '',
        monitorInput,
      });
      // Only a failure is asked for again.
      if (!isLike(answer, { sessionId: '', accountType: [] }))
        throw new Error('The answer names no accounts');
      return answer;
    });
  }

  async getDataClient(request: { typeAccount: string }): Promise<OpenAccountClientData> {
    const body = { ...request, monitorInput: await this.describeDevice() };
    const answer = await this.http.query<OpenAccountClientData>(`${OPEN_ACCOUNT}/getDataClient`, body, {
      headers: { Channel: getChannelCode() },
    });
    if (!isLike(answer, {})) throw new Error('The answer holds no customer');
    return answer;
  }

  /** Notes how far the customer came and why they left. Then the device forgets the opening, unless it goes on. */
  async logOpenAccount(entry: OpenAccountLogEntry): Promise<void> {
    const { reasonIdentification, stepIdentification, typeAccount } = entry;
    await this.post(
      'log',
      {
        ...ACCOUNT_DECLARATIONS,
        isValWidget: false,
        ...describePage(),
        reference: '',
        productIdentification: typeAccount,
        currency: 'PEN',
        pinSMS: '',
        stepIdentification,
        reasonIdentification,
      },
      NO_CHANNEL,
    );
    if (reasonIdentification !== OpenAccountReasons.PRE_REGISTER) this.forgetProgress();
  }

  /** Reports the code with which the authorization widget failed. */
  async errorKelvo(code: string | number): Promise<void> {
    const monitorInput = { ...(await this.describeDevice()), code: Number(code) };
    await this.post('register-error-kelvo', { captchaResponse: '', monitorInput });
  }

  async registerAccount(request: OpenAccountRegisterRequest): Promise<OpenAccountRegisterResult> {
    const monitorInput = await this.describeDevice();
    return this.post('register-account', {
      ...request,
      ...ACCOUNT_DECLARATIONS,
      ...describePage(),
      isValWidget: true,
      clientIp: monitorInput.hostIP,
      userAgent: navigator.userAgent.toLowerCase(),
      uuidDevice: '',
      monitorInput,
    });
  }

  preRegister(request: object): Promise<unknown> {
    return this.post('pre-register-account', request);
  }

  /** To the customer's phone, as another way to approve. */
  sendSms(): Promise<unknown> {
    return this.post('send-sms');
  }

  async cancelSms(): Promise<unknown> {
    const monitorInput = await this.describeDevice();
    return this.post('cancel-sms', { captchaResponse: '', monitorInput });
  }

  validateSms(request: object): Promise<unknown> {
    return this.post('validate-sms', request, NO_CHANNEL);
  }

  /** `access_token` starts the authorization widget. */
  getWidgetToken(sessionId: string): Promise<{ access_token: string }> {
    return this.post('widget-token', { sessionId, captchaResponse: '' }, NO_CHANNEL);
  }

  /** The session of the offers is used up, however the opening ended: the bank names new ones. */
  endOpening(): void {
    this.blackList.expire();
    this.forgetProgress();
  }

  private forgetProgress(): void {
    Object.values(OpenAccountStorageKeys).forEach((key) => sessionStorage.removeItem(key));
  }

  private post<T>(
    path: string,
    body?: object,
    headers: Record<string, string> = { Channel: getChannelCode() },
  ): Promise<T> {
    return this.http.post(`${OPEN_ACCOUNT}/${path}`, body, { headers });
  }

  /** Account openings have names of their own for some of the facts. */
  private async describeDevice() {
    const { ip, architecture: _, ...facts } = await this.monitor.getMonitorInput();
    return {
      ...facts,
      hostIP: ip,
      terminalID: facts.device,
      numberHardwareProcessor: facts.numberHardwareProcessor ?? 1,
      navegadorVersionMajor: facts.navegadorVersionMajor || '0',
    };
  }
}
