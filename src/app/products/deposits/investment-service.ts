import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import { completeList, isLike } from '@app/core/utils/shapes';

/** Money that the bank keeps for a fixed time. All texts are written as they are read. */
export interface FixedTermDeposit {
  accountNumber: string;
  productType: string;
  accountType: string;
  /** "PEN" or "USD". */
  baseCurrency: string;
  /** What was paid in, what it earns, and both. */
  grossAmount: number;
  interest: number;
  principalAmount: number;
  numberOfDays: string | number;
  openingDate: string;
  expirationDate: string;
  /** The deposit begins anew when it expires. */
  isRenewal: boolean;
  /** Yearly rate of return in percent. */
  trea: string | number;
}

@Service()
export class InvestmentService {
  private readonly http = inject(HttpService);

  async getDespositList(): Promise<FixedTermDeposit[]> {
    const answer = await this.http.get<{ code: number; data: unknown }>(
      '/productshbk/passive/investment/list-deposits',
    );
    if (!isLike(answer, { code: 0 })) throw new Error('The answer holds no deposits');
    return answer.code === 0 ? completeList<FixedTermDeposit>(answer.data, { accountNumber: '' }) : [];
  }
}
