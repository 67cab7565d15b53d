import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController, type ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { map, merge } from 'rxjs';
import { AuthorizationComponent } from '@app/authorization/authorization-component';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { WidgetResultCode } from '@app/core/constants/widget-status';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { SavingsService } from '@app/core/data/savings-service';
import { UserService } from '@app/core/data/user-service';
import { keyboardWillHide, keyboardWillShow } from '@app/core/phone/keyboard';
import { cleanPhoneNumber } from '@app/core/utils/phone-number';
import { watchPresence } from '@app/core/utils/presence';
import { FooterHomeComponent } from '@app/shared/footer/footer-home-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { CONTACT_TRANSFER_NOT_ENABLED_MODAL } from '@app/shared/modal/messages/transfer-messages';
import { ProgressBarControlComponent } from '@app/shared/step-flow/progress-bar-control-component';
import { StepAsideComponent } from '@app/shared/step-flow/step-aside-component';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { authorizeTransfer } from '../transfer-authorization';
import { TransferConstants } from '../transfer-constants';
import { TransferErrorService } from '../transfer-error-service';
import { CONTACT_TRANSFER_LIMIT } from '../transfer-limits';
import { type TransferResult, TransferService, type TransferWidgetTokenResponse } from '../transfer-service';
import {
  agree,
  type AgreedTransfer,
  type ContactTransfer,
  describeContactTransfer,
  fillContactVoucher,
} from './contact-transfer';
import { readReceiver, type Receiver } from './receiver';
import { SetContactNumberComponent } from './set-contact-number-component';
import { SetDestinataryAccountComponent } from './set-destinatary-account-component';

/** A transfer to whoever has a phone number: the banks' directory knows their name and where they have accounts. */
@Component({
  selector: 'app-transfer-to-number',
  imports: [
    AuthorizationComponent,
    FooterHomeComponent,
    GlobalHeaderComponent,
    IonContent,
    ProgressBarControlComponent,
    SetContactNumberComponent,
    SetDestinataryAccountComponent,
    StepAsideComponent,
    StepDirective,
    ZelmarLoaderComponent,
  ],
  templateUrl: './transfer-to-number-page.html',
  styleUrl: '../../shared/step-flow/step-form.scss',
})
export class TransferToNumberPage implements ViewWillEnter {
  private readonly errors = inject(TransferErrorService);
  private readonly navigation = inject(NavController);
  /** Whoever has gone to another page is not told there what this one can't do. */
  private readonly isShown = watchPresence();
  private readonly savings = inject(SavingsService);
  private readonly transfers = inject(TransferService);
  private readonly user = inject(UserService);

  protected readonly accounts = signal<readonly PassiveAccount[]>([]);
  protected readonly limit = signal(CONTACT_TRANSFER_LIMIT.default);

  /** 1 asks to whom, 2 asks how much, 3 authorizes. */
  protected readonly step = signal(1);
  protected readonly stepTitles = TransferConstants.CONTACT_STEP_TITLES;
  protected readonly contactSubStep = signal(1);
  protected readonly dataSubStep = signal(1);
  protected readonly keyboardOpen = toSignal(
    merge(keyboardWillShow.pipe(map(() => true)), keyboardWillHide.pipe(map(() => false))),
    { initialValue: false },
  );

  /** The search under way. Only its answer counts. */
  private search?: object;
  protected readonly receiver = signal<Receiver | undefined>(undefined);
  private transfer?: ContactTransfer;
  private agreed?: AgreedTransfer;

  protected readonly authorization = authorizeTransfer({
    request: () => this.requestToken(),
    renew: () => this.ionViewWillEnter(),
    refused: ({ code }) => {
      void this.errors.openContactErrorModal('GET_WIDGET_TOKEN_IOP', code);
      return true;
    },
    transactionData: (common) => describeContactTransfer(this.agreed!, common),
    validate: (approval) =>
      this.transfers.validateWidgetTokenInterop({ ...approval, StateWidget: WidgetResultCode.success }),
    finish: (result) => this.finish(result),
  });

  constructor() {
    void this.loadLimit();
  }

  /** Balances may have changed since the last visit. */
  async ionViewWillEnter(): Promise<void> {
    try {
      const [accounts] = await Promise.all([
        this.savings.getDetailPassivesCtsSaving(),
        // Who approves the transfer, and signs its receipt.
        this.user.getUserInformation(),
      ]);
      this.accounts.set(
        accounts.filter((one) => one.isAvailableForInteroperabilityTransfer && !one.hasRestrictions),
      );
      if (!this.accounts().length)
        await this.giveUp(() => this.errors.openTransferErrorModal(CONTACT_TRANSFER_NOT_ENABLED_MODAL));
    } catch {
      if (!this.accounts().length) await this.giveUp(() => this.errors.openGeneralErrorModal());
    }
  }

  /** Not while the bank is asked for the approval, which would come over another contact. */
  protected back(): void {
    if (this.step() === 2 && this.authorization.starting()) return;
    if (this.step() === 2 && this.dataSubStep() === 2) this.dataSubStep.set(1);
    else if (this.step() === 2) this.chooseContact();
    else if (this.step() === 1 && this.contactSubStep() === 2) this.contactSubStep.set(1);
    else void this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }

  /** Asks the banks' directory for whoever has the number. */
  protected async findReceiver(phoneNumber: string): Promise<void> {
    const search = (this.search = { phoneNumber: cleanPhoneNumber(phoneNumber) });
    this.dataSubStep.set(1);
    this.step.set(2);
    const answer = await this.transfers.getbankDirectory(search).catch(() => undefined);
    // The customer may have gone back, and be looking for somebody else.
    if (this.search !== search) return;
    this.receiver.set(answer && readReceiver(answer));
    if (this.receiver()) return;
    if (this.isShown()) await this.errors.openContactErrorModal('GET_DIRECTORY_IOP', answer?.code);
    this.chooseContact();
  }

  protected async authorize(transfer: ContactTransfer): Promise<void> {
    this.transfer = transfer;
    if (!(await this.authorization.start())) return;
    this.step.set(3);
  }

  private chooseContact(): void {
    this.search = undefined;
    this.receiver.set(undefined);
    this.step.set(1);
  }

  private async loadLimit(): Promise<void> {
    const { key } = CONTACT_TRANSFER_LIMIT;
    const answer = await this.transfers.getMaxTransferAmount(key).catch(() => undefined);
    const limit = Number(answer?.value);
    if (limit > 0) this.limit.set(limit);
  }

  private async requestToken(): Promise<TransferWidgetTokenResponse> {
    const { receiver, bank, origin, amount, description } = this.transfer!;
    const answer = await this.transfers.getWidgetTokenInteropV2({
      description: description || null,
      amount,
      originAccount: origin.account,
      receiverBankCode: bank.code,
      sessionId: receiver.sessionKey,
    });
    this.agreed = agree(this.transfer!, answer);
    return answer;
  }

  private async finish({ code, transactionalSerialNumber = '' }: TransferResult): Promise<void> {
    if (code !== TransferConstants.TRANSFER_SUCCESS_CODE) {
      this.step.set(2);
      void this.errors.openContactErrorModal('VALIDATE_TOKEN', code);
      return;
    }
    const state = fillContactVoucher(this.agreed!, this.user.userInformation()!, transactionalSerialNumber);
    // From wherever the customer is, and with no finished page left behind.
    await this.navigation.navigateRoot(`/${HomeRoutes.VOUCHER_TRANSFER}`, { state, replaceUrl: true });
  }

  /** Without an account to transfer from, there is nothing to do here. */
  private async giveUp(explain: () => Promise<void>): Promise<void> {
    if (this.isShown()) await explain();
    if (this.isShown()) await this.navigation.navigateRoot(`/${HomeRoutes.TRANSFERS}`, { replaceUrl: true });
  }
}
