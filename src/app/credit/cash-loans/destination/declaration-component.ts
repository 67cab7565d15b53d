import {
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  type OnInit,
  resource,
  signal,
} from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { IonModalToken } from '@ionic/angular';
import { HomeLoanEvents } from '@app/core/analytics/events/home-loan-events';
import { LoanAnalyticsEvents, type LoanEventParams } from '@app/core/analytics/events/loan-analytics-events';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { TermsCodes } from '@app/core/constants/terms-codes';
import { SimulatorService, type BankListEntry } from '@app/core/data/simulator-service';
import { UserService } from '@app/core/data/user-service';
import { watchPresence } from '@app/core/utils/presence';
import { entriesLike } from '@app/core/utils/shapes';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import {
  PEP_INFO,
  PRIVACY_POLICY_UNAVAILABLE_MODAL,
  SERVICE_ERROR_MODAL,
} from '@app/shared/modal/messages/cash-loan-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { TermsService } from '@app/shared/terms/terms-service';
import { ExplanationComponent } from '@app/shared/tooltip/explanation-component';
import { TransferService } from '@app/transfers/transfer-service';
import { type DestinationAccount, productOf, type SettledLoan, switchesOf } from '../cash-loan';
import { LoanEventsService } from '../loan-events-service';
import { describeFailure } from '../loan-exit-service';

/**
 * What the bank must hear before it pays into an account that it doesn't know: one at another bank, or one that it opens
 * for the loan. Closes with that account.
 */
@Component({
  selector: 'app-declaration',
  imports: [ExplanationComponent, FieldComponent, FormField, NumericOnlyDirective, PrivateDirective],
  templateUrl: './declaration-component.html',
  styleUrls: ['../../../shared/modal/titled-modal.scss', './declaration-component.scss'],
})
export class DeclarationComponent implements OnInit {
  private readonly events = inject(LoanEventsService);
  private readonly isShown = watchPresence();
  private readonly modals = inject(ModalService);
  private readonly sheet = inject(IonModalToken);
  private readonly simulator = inject(SimulatorService);
  private readonly terms = inject(TermsService);
  private readonly transfers = inject(TransferService);

  readonly loan = input.required<SettledLoan>();
  /** An account at another bank; else one that is opened here. */
  readonly accountCCI = input.required<boolean>();

  protected readonly accountName = computed(() => this.loan().offeringData.accountName);
  protected readonly email = inject(UserService).userInformation()?.email;
  protected readonly pepInfo = PEP_INFO;
  protected readonly cciLength = AppConstants.CCI_LENGTH;

  protected readonly bankList = signal<BankListEntry[]>([]);
  protected readonly bank = signal<BankListEntry | undefined>(undefined);
  /** Another bank has other accounts. */
  protected readonly cci = linkedSignal({ source: this.bank, computation: () => '' });
  private readonly isComplete = computed(() => this.cci().length === AppConstants.CCI_LENGTH);
  private readonly isOfBank = computed(() => this.isComplete() && this.cci().startsWith(this.bank()!.code));
  protected readonly cciError = computed(() =>
    this.isComplete() && !this.isOfBank() ? 'El número de cci no corresponde al banco seleccionado' : '',
  );

  private readonly isTinEnabled = computed(() => switchesOf(this.loan().offeringData).tinEnabled);
  /** Whether money can reach the account at once: asked for where the loan allows that at all. */
  protected readonly inmediate = resource({
    params: () => (this.isTinEnabled() && this.isOfBank() ? this.cci() : undefined),
    loader: ({ params: cci }) => this.getFinancialEntityAndFees(cci),
  });
  protected readonly isAccountReady = computed(
    () => !this.accountCCI() || (this.isOfBank() && !this.inmediate.isLoading()),
  );
  /** What the customer declares is about one account: it waits for the look-up, or for another number. */
  protected readonly isLocked = computed(() =>
    this.isTinEnabled() ? !this.isAccountReady() : !!this.cciError(),
  );

  protected readonly declarations = signal({
    checkPEP: false,
    checkResidence: false,
    checkPolicyPrivacy: false,
  });
  protected readonly form = form(this.declarations, (path) => disabled(path, () => this.isLocked()));
  protected readonly canConfirm = computed(
    () => this.isAccountReady() && Object.values(this.declarations()).every((isDeclared) => isDeclared),
  );

  ngOnInit(): void {
    const product = this.accountCCI()
      ? 'antes de ingresar la cuenta de otro banco recuerda'
      : 'abre tu cuenta ahorro simple y obten';
    this.report(HomeLoanEvents.HOME_LOANS_POPUP_CCI_ABRIRCUENTA_LOAD, product);
    if (this.accountCCI()) void this.loadBanks();
  }

  protected openPrivacyPolicy(event: Event): void {
    event.preventDefault();
    this.terms.open(TermsCodes.ACCOUNT_OPENING, PRIVACY_POLICY_UNAVAILABLE_MODAL);
  }

  protected confirm(event: Event): void {
    event.preventDefault();
    if (!this.canConfirm()) return;
    this.report(HomeLoanEvents.HOME_LOANS_POPUP_BTN_CCI_AGREGARCUENTA, 'agregar cuenta');
    this.close(this.accountCCI() ? this.describeAccount() : 'newAccount');
  }

  protected close(account?: DestinationAccount): void {
    void this.sheet.dismiss(account);
  }

  private describeAccount(): DestinationAccount {
    const { code, shortName } = this.bank()!;
    const inmediateBlocked = this.inmediate.hasValue() && !this.inmediate.value();
    return { bankName: shortName, bankCode: code, cci: this.cci(), inmediateBlocked };
  }

  private async loadBanks(): Promise<void> {
    const answer: unknown = await this.simulator.getBanks().catch((failure: unknown) => failure);
    this.bankList.set(entriesLike<BankListEntry>(answer, { code: '', name: '', shortName: '' }));
    if (!this.bankList().length && this.isShown())
      void this.modals.open({ ...SERVICE_ERROR_MODAL, dataString: describeFailure(answer) });
  }

  private async getFinancialEntityAndFees(IBAN: string): Promise<boolean> {
    const { offeringData, simulatorOption } = this.loan();
    const request = {
      hashCodeSimulator: simulatorOption.keySimulator,
      productCode: productOf(offeringData),
      IBAN,
    };
    const answer = await this.transfers.getFinancialEntityAndFees(request).catch(() => undefined);
    return String(answer?.code) === '0';
  }

  private report(event: LoanEventParams, product: string): void {
    const { OTHER_BANK, OWN_BANK, POP_UP_EVENT } = LoanAnalyticsEvents;
    const loan = this.loan();
    const step = this.accountCCI() ? 'step ingresar cuenta otro banco' : 'step abrir cuenta ahorro';
    this.events.report(
      POP_UP_EVENT,
      loan,
      { ...event, product, step, ...(loan.reengagement && { sub_category: 'tiramo reenganche' }) },
      { type: this.accountCCI() ? OTHER_BANK : OWN_BANK },
    );
  }
}
