import { inject, Service } from '@angular/core';
import type { ContactDetail } from '@app/core/data/contact-data-service';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import type { OtpResult } from '@app/core/data/validation-service';
import { ANSWER_LIMIT_MS, HttpService } from '@app/core/http/http-service';
import { answerRefusal, readRefusal } from '@app/core/http/refusal';
import { getChannelCode } from '@app/core/phone/platform';
import { NOT_REDEEMED } from './loyalty-errors';

const CUSTOMER = '/benefits/customer';

/** Code 0 is success. */
export interface WidgetTokenAnswer {
  code: number | string;
  acccessToken: string;
  message?: string;
}

/** Code "0" is success. */
export interface RedemptionResult {
  code: number | string;
  /** Tells code "6" apart: "unauthorize", "out-of-codes" or "no-stock". */
  status?: string;
  message?: string;
  giftCode: string;
  password?: string;
  createdAt?: string;
  expirationDate?: string;
}

export interface PartnerVoucher {
  /** 1 when the redemption behind the voucher could not be read. */
  code: number;
  base64String: string;
}

/** Turns points into codes, and shows codes again. */
@Service()
export class RedemptionService {
  private readonly http = inject(HttpService);
  private readonly points = inject(RewardPointsService);

  /** The answer's `idSession` is part of every call that follows. */
  getContactDetailRedeem(): Promise<ContactDetail> {
    return this.post('accountuserdata', {});
  }

  getWidgetTokenRedeemPoints(body: object): Promise<WidgetTokenAnswer> {
    return this.post('redeempointsgetwidgettoken', body);
  }

  ValidateWidgetTokenRedeemPoints(body: object): Promise<RedemptionResult> {
    return this.redeem('redeempointsvalidatewidgettoken', body);
  }

  getWidgetTokenViewGC(body: object): Promise<WidgetTokenAnswer> {
    return this.post('viewgcgetwidgettoken', body);
  }

  ValidateWidgetTokenViewGC(body: object): Promise<Pick<RedemptionResult, 'code' | 'status' | 'message'>> {
    return this.post('viewgcvalidatewidgettoken', body);
  }

  /** 1 sent. A call that fails may name the same code as its reason, so it rejects with that. */
  async sentOTPRedeem(body: object): Promise<OtpResult> {
    try {
      return await this.post('sendOTP', body, { Channel: getChannelCode() });
    } catch (failure) {
      throw readRefusal(failure);
    }
  }

  /** 1 right. */
  validateOTPRedeem(body: object): Promise<OtpResult> {
    return this.post('validateOTP', body, { Channel: getChannelCode() });
  }

  /** Checks the code that came by SMS, and redeems. */
  validateOTPRedeemBack(body: object): Promise<RedemptionResult> {
    return this.redeem('validateOTPRedeem', body, { Channel: getChannelCode() });
  }

  getVoucherCencosudPdf(body: {
    expirationDate: string;
    amountVoucher: string;
    valuedCode: string;
  }): Promise<PartnerVoucher> {
    return this.post('getVoucherCencosudPdf', body, { Channel: getChannelCode() });
  }

  /** Whatever comes of it, headers show the balance that is left. */
  private async redeem(
    path: string,
    body: object,
    headers?: Record<string, string>,
  ): Promise<RedemptionResult> {
    try {
      return await this.http.post(`${CUSTOMER}/${path}`, body, { headers });
    } catch (failure) {
      return answerRefusal(failure, NOT_REDEEMED);
    } finally {
      this.points.resetVariables();
      void this.points.renewPoints();
    }
  }

  private post<T>(path: string, body: object, headers?: Record<string, string>): Promise<T> {
    return this.http.post(`${CUSTOMER}/${path}`, body, { headers, timeout: ANSWER_LIMIT_MS });
  }
}
