/*
 * Shows four authorization widgets side by side, each driven by a real Authorization whose
 * callbacks are replaced by fixed answers. The token promise and the reported message decide how
 * they differ: a token that stays pending, no token, and a token followed by a rejected or a
 * canceled report.
 */
import { Component } from '@angular/core';
import { Authorization } from '@app/authorization/authorization';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { CardDataConstants } from '@app/core/constants/card-data-constants';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';

@Component({
  imports: [AuthorizationComponent],
  template: `
    <div class="kit-columns">
      @for (authorization of authorizations; track $index) {
        <app-authorization class="card" [authorization]="authorization" />
      }
    </div>
  `,
})
export class AuthorizationPiece {
  protected readonly authorizations = [
    this.show(new Promise(() => undefined)),
    this.show(Promise.resolve(undefined)),
    this.show(Promise.resolve('token'), WidgetStatus.rejected),
    this.show(Promise.resolve('token'), WidgetStatus.canceled),
  ];

  private show(token: Promise<string | undefined>, message = ''): Authorization {
    const authorization = new Authorization({
      transactionInfo: CardDataConstants.CARD_DATA_TRANSACTION_INFO,
      transactionData: () => ({}),
      getToken: () => token,
      validate: async () => undefined,
      finish: () => undefined,
      doubt: null,
    });
    const report = { status: WidgetResultCode.failure, message };
    // The failure is reported once start has resolved, so follow acts on a started authorization.
    // The first two entries carry an empty message.
    void authorization.start().then(() => authorization.follow(report));
    return authorization;
  }
}
