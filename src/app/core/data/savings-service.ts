import { inject, Service } from '@angular/core';
import { SavingsTermsCodes } from '@app/core/constants/savings-terms-codes';
import { HttpService } from '@app/core/http/http-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { getIdentifier } from '@app/core/session/session-values';
import { completeList, readableList, withTexts } from '@app/core/utils/shapes';
import type { PassiveAccount, SavingMovement } from './passive-account';
import { PdfService } from './pdf-service';
import { SharedRequest } from './shared-request';

const PASSIVE = '/productshbk/passive';

/** Savings and severance-pay (CTS) accounts. */
@Service()
export class SavingsService {
  private readonly http = inject(HttpService);
  private readonly nav = inject(NavCheckerService);
  private readonly pdf = inject(PdfService);

  private readonly savings = new SharedRequest<PassiveAccount[]>();
  private readonly cts = new SharedRequest<PassiveAccount[]>();

  getDetailPassivesSaving(force = false): Promise<PassiveAccount[]> {
    if (force || !this.nav.InHome) this.savings.expire();
    return this.savings.get(() => this.getAccounts('saving'));
  }

  getDetailPassivesCts(force = false): Promise<PassiveAccount[]> {
    if (force || !this.nav.InHome) this.cts.expire();
    return this.cts.get(() => this.getAccounts('cts'));
  }

  /** All accounts, with what each may be used for. Transfers start here, so the balances are always fresh. */
  getDetailPassivesCtsSaving(): Promise<PassiveAccount[]> {
    return this.getAccounts('ctssaving');
  }

  getMovementsSaving(account: string, codeCurrency: string): Promise<SavingMovement[]> {
    return this.getMovements('saving', { account, codeCurrency });
  }

  getMovementsCts(account: string, codeCurrency: string): Promise<SavingMovement[]> {
    return this.getMovements('cts', { account, codeCurrency });
  }

  /** The address of the terms and rates of a kind of savings, or of the document with that code. */
  async getRatesURL(kind: string): Promise<string> {
    const code = SavingsTermsCodes[kind] ?? kind;
    if (!code) throw new Error('Invalid product');
    return this.pdf.getPdf(code);
  }

  private async getAccounts(kind: 'saving' | 'cts' | 'ctssaving'): Promise<PassiveAccount[]> {
    const accounts = await this.http.get(`${PASSIVE}/detail/${kind}`, {
      headers: identifierHeader(),
    });
    return readableList<PassiveAccount>(accounts, { account: '' }).map((account) =>
      withTexts(account, 'productName', 'benefits'),
    );
  }

  private async getMovements(
    kind: 'saving' | 'cts',
    body: { account: string; codeCurrency: string },
  ): Promise<SavingMovement[]> {
    const options = { headers: identifierHeader() };
    const movements = await this.http.query(`${PASSIVE}/movements/${kind}`, body, options);
    return completeList<SavingMovement>(movements, { amount: 0 }).map((movement) =>
      withTexts(movement, 'operationDate', 'description'),
    );
  }
}

function identifierHeader(): { Identifier: string } {
  return { Identifier: String(getIdentifier()) };
}
