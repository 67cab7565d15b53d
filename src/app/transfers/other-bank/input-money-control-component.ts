import { Component, computed, input, model, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { currencySymbol } from '@app/shared/money/format-amount';
import { MoneyInputDirective } from '@app/shared/money/money-input-directive';

/** An amount with its currency in front, as a label that stays while the customer types. */
@Component({
  selector: 'app-input-money-control',
  imports: [MoneyInputDirective],
  template: `
    <span aria-hidden="true">{{ symbol() }}</span>
    <input
      placeholder="0.00"
      maxlength="18"
      [moneyInput]="currency()"
      [withSymbol]="false"
      [(value)]="value"
      [disabled]="disabled()"
      (touch)="touch.emit()"
    />
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    span {
      position: absolute;
      inset: 0 auto 0 16px;
      display: grid;
      place-items: center;
      color: var(--color-hint);
      font: 600 min(1.625rem, 9vw) / 2.125rem var(--ion-font-family);
      pointer-events: none;
    }
    :host(:focus-within) span {
      color: var(--color-ink);
    }
    input {
      padding-left: calc(16px + min(2.1rem, 11.6vw));
    }
  `,
})
export class InputMoneyControlComponent implements FormValueControl<number | null> {
  readonly value = model<number | null>(null);
  readonly disabled = input(false);
  readonly touch = output<void>();
  readonly currency = input('PEN');

  protected readonly symbol = computed(() => currencySymbol(this.currency()));
}
