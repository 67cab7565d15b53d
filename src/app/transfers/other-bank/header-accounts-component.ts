import { Component, computed, inject, input, output } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { CciComponent } from '@app/shared/accounts/cci-component';
import { ModalService } from '@app/shared/modal/modal-service';
import { formatAmount } from '@app/shared/money/format-amount';
import type { Destination } from './destination';
import { TransferModalOptionsComponent, type TransferOptions } from './transfer-modal-options-component';

/** Where the money comes from and goes to, with a pen to change both. */
@Component({
  selector: 'app-header-accounts',
  imports: [CciComponent],
  hostDirectives: [PrivateDirective],
  host: { class: 'fold savings-card' },
  template: `
    <dl>
      <div>
        <dt>Desde:</dt>
        <dd>
          {{ originAccount().productName }}
          <span>({{ available() }} disponibles)</span>
        </dd>
      </div>
      <div>
        <dt>Para:</dt>
        <dd><app-cci [number]="destination().cci" /></dd>
      </div>
    </dl>
    <button
      type="button"
      class="icon-button i-pencil"
      aria-label="Cambiar las cuentas"
      (click)="openTransferOptionModal()"
    ></button>
  `,
  styles: `
    :host {
      --fold-width: 47%;
      --fold-height: 36%;

      display: block;
      padding: var(--space-4);
      border-radius: var(--radius-surface);
    }
    dl {
      display: grid;
      gap: var(--space-3);
    }
    div {
      position: relative;
      padding-left: var(--space-6);
    }
    /* A ring where the money starts, a dot where it arrives. */
    div::before {
      content: '';
      position: absolute;
      top: 5px;
      left: 2px;
      box-sizing: border-box;
      width: 9px;
      height: 9px;
      border: 2px solid var(--color-primary);
      border-radius: 50%;
    }
    div:last-child::before {
      background: var(--color-primary);
    }
    div:first-child {
      padding-right: 44px;
    }
    div:first-child::after {
      content: '';
      position: absolute;
      inset: 14px auto calc(-1 * var(--space-3) - 5px) 6px;
      width: 1px;
      background: var(--color-primary);
    }
    dt {
      font: var(--type-small);
    }
    dd {
      font: var(--type-strong);
    }
    dd span {
      display: block;
      font: var(--type-small);
    }
    .icon-button {
      position: absolute;
      top: var(--space-2);
      right: var(--space-2);
    }
  `,
})
export class HeaderAccountsComponent {
  private readonly modals = inject(ModalService);

  readonly originAccounts = input.required<readonly PassiveAccount[]>();
  readonly originAccount = input.required<PassiveAccount>();
  readonly destination = input.required<Destination>();
  readonly updateEvent = output<TransferOptions>();

  protected readonly available = computed(() => {
    const { availableAmount, symbolCurrency } = this.originAccount();
    return formatAmount(availableAmount, symbolCurrency);
  });

  protected async openTransferOptionModal(): Promise<void> {
    const options = await this.modals.show<TransferOptions>(
      TransferModalOptionsComponent,
      'Actualiza los datos de la transferencia',
      {
        originAccounts: this.originAccounts(),
        originAccountSelected: this.originAccount(),
        destination: this.destination(),
      },
    );
    if (options) this.updateEvent.emit(options);
  }
}
