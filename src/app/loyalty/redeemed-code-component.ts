import { Component, computed, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { CoveredDirective } from '@app/core/phone/covered-directive';
import { DrawnCodeComponent } from '@app/shared/drawn-code/drawn-code-component';
import type { ProductCategory, ProductTransaction } from './catalogue';

/** What the customer shows at the till, drawn as the product's category says. */
@Component({
  selector: 'app-redeemed-code',
  imports: [DrawnCodeComponent],
  hostDirectives: [CoveredDirective, PrivateDirective],
  template: `
    @let redemption = code();
    @if (isText()) {
      <span>Código:</span>
    }
    <app-drawn-code [type]="isText() ? 'normal' : drawing()" [code]="redemption.code" />
    @if (redemption.password) {
      @switch (codeType()) {
        @case ('normalPlusCode') {
          <span>Código Autorizador:</span>
          <app-drawn-code type="normal" [code]="redemption.password" />
        }
        @case ('barcodePlusID') {
          <b>{{ redemption.password }}</b>
        }
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--space-2);
      color: var(--color-ink);
    }
    app-drawn-code {
      width: 100%;
    }
    b {
      font: var(--type-title);
    }
  `,
})
export class RedeemedCodeComponent {
  readonly code = input.required<Pick<ProductTransaction, 'code' | 'password'>>();
  readonly codeType = input.required<ProductCategory['codeType']>();

  protected readonly isText = computed(() => /^normal/.test(this.codeType() ?? ''));
  protected readonly drawing = computed(() =>
    this.codeType() === 'barcodePlusID' ? 'barcode' : (this.codeType() ?? ''),
  );
}
