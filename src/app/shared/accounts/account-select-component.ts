import { Component, computed, input, model, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { formatAmount } from '@app/shared/money/format-amount';

/** Chooses one of the customer's accounts by its number. Shows name and balance on two lines over a native list. */
@Component({
  selector: 'app-account-select',
  hostDirectives: [PrivateDirective],
  template: `
    <select [disabled]="disabled()" (change)="choose($event)" (blur)="touch.emit()">
      <option value="" disabled [selected]="!selected()">{{ request() }}</option>
      @for (account of accounts(); track account.account) {
        <option [value]="account.account" [selected]="account === selected()">
          {{ account.productName }} {{ balance(account) }}
        </option>
      }
    </select>
    <div aria-hidden="true">
      @if (selected(); as account) {
        <span class="type-strong">{{ account.productName }}</span>
        <span class="type-small">{{ balance(account) }}</span>
      } @else {
        {{ request() }}
      }
    </div>
  `,
  styles: `
    :host {
      display: grid;
    }
    select,
    div {
      grid-area: 1 / 1;
    }
    select {
      height: auto;
      min-height: 64px;
      color: transparent;
    }
    option {
      color: var(--color-ink);
    }
    div {
      z-index: 1;
      display: grid;
      align-content: center;
      padding: 8px 48px 8px 17px;
      color: var(--color-hint);
      pointer-events: none;
    }
    .type-strong {
      color: var(--color-ink);
    }
    .type-small {
      color: var(--color-text);
    }
    @media (forced-colors: active) {
      div {
        display: none;
      }
    }
  `,
})
export class AccountSelectComponent implements FormValueControl<string> {
  readonly accounts = input.required<readonly PassiveAccount[]>();
  readonly placeholder = input('Selecciona la cuenta');

  readonly value = model('');
  readonly disabled = input(false);
  readonly touch = output<void>();

  protected readonly selected = computed(() =>
    this.accounts().find((account) => account.account === this.value()),
  );

  protected readonly request = computed(() =>
    this.accounts().length ? this.placeholder() : 'No tienes cuentas disponibles',
  );

  protected balance(account: PassiveAccount): string {
    return `(${formatAmount(account.availableAmount, account.symbolCurrency)} disponibles)`;
  }

  protected choose(event: Event): void {
    this.value.set((event.target as HTMLSelectElement).value);
  }
}
