import {
  afterNextRender,
  Component,
  computed,
  inject,
  Injector,
  input,
  linkedSignal,
  type OnInit,
  signal,
} from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { IonModalToken } from '@ionic/angular';
import { AppConstants } from '@app/core/constants/app-constants';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { AccountSelectComponent } from '@app/shared/accounts/account-select-component';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { ModalTitleComponent } from '@app/shared/modal/modal-title-component';
import { findAccount } from '../transfer-rules';
import { TransferService } from '../transfer-service';
import { type Destination, explainCci, findDestination, requireCci } from './destination';

/** With what the modal closes once the customer has saved. */
export interface TransferOptions {
  origin: PassiveAccount;
  destination: Destination;
}

/** Changes where the money comes from and goes to, in the middle of a transfer. */
@Component({
  selector: 'app-transfer-modal-options',
  imports: [
    AccountSelectComponent,
    BusyDirective,
    FieldComponent,
    FormField,
    ModalTitleComponent,
    NumericOnlyDirective,
  ],
  template: `
    <header modalTitle="Actualiza los datos de la transferencia"></header>
    <p>Edita la información de tu cuenta de origen y destino de forma sencilla.</p>
    <app-field label="Desde" [inert]="checking()">
      <app-account-select [accounts]="originAccounts()" [formField]="form.originAccount" />
    </app-field>
    <app-field label="Para" [error]="error()" [inert]="checking()">
      <input class="whole-code" [appNumericOnly]="cciLength" autocomplete="off" [formField]="form.cci" />
    </app-field>
    <button
      type="button"
      class="brand-button fill"
      [disabled]="!canSave()"
      [busy]="checking()"
      (click)="save()"
    >
      Guardar cambios
    </button>
  `,
  styleUrl: '../../shared/modal/titled-modal.scss',
  styles: `
    p {
      color: var(--color-text);
    }
    .brand-button {
      margin-top: var(--space-2);
    }
  `,
})
export class TransferModalOptionsComponent implements OnInit {
  private readonly injector = inject(Injector);
  private readonly sheet = inject(IonModalToken);
  private readonly transfers = inject(TransferService);

  readonly originAccounts = input.required<readonly PassiveAccount[]>();
  readonly originAccountSelected = input.required<PassiveAccount>();
  readonly destination = input.required<Destination>();

  private readonly entries = signal({ originAccount: '', cci: '' });
  protected readonly form = form(this.entries, (path) => requireCci(path.cci));
  protected readonly cciLength = AppConstants.CCI_LENGTH;
  /** The bank looks for the account. */
  protected readonly checking = signal(false);
  private readonly isRefused = linkedSignal({ source: () => this.entries().cci, computation: () => false });
  protected readonly error = computed(() => explainCci(this.entries().cci, this.isRefused()));
  /** The chosen account. Absent when the bank has closed it to transfers since. */
  private readonly origin = computed(() => findAccount(this.originAccounts(), this.entries().originAccount));
  protected readonly canSave = computed(() => {
    const { originAccount, cci } = this.entries();
    const isChanged =
      originAccount !== this.originAccountSelected().account || cci !== this.destination().cci;
    return isChanged && !!this.origin() && this.form().valid() && !this.error();
  });

  ngOnInit(): void {
    this.entries.set({ originAccount: this.originAccountSelected().account, cci: this.destination().cci });
  }

  protected async save(): Promise<void> {
    const { cci } = this.entries();
    const origin = this.origin()!;
    this.checking.set(true);
    const destination =
      cci === this.destination().cci ? this.destination() : await findDestination(this.transfers, cci);
    this.checking.set(false);
    if (destination) {
      void this.sheet.dismiss({ origin, destination } satisfies TransferOptions);
      return;
    }
    this.isRefused.set(true);
    afterNextRender(() => this.form.cci().focusBoundControl(), { injector: this.injector });
  }
}
