import {
  Component,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  resource,
  signal,
} from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { TermsCodes } from '@app/core/constants/terms-codes';
import { type MaskedContactData, UserService } from '@app/core/data/user-service';
import { isLike } from '@app/core/utils/shapes';
import { watchPresence } from '@app/core/utils/presence';
import { AlertService } from '@app/shared/alert/alert-service';
import { CertificateEmailComponent } from '@app/shared/fields/certificate-email-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { ACCOUNT_TERMS_UNAVAILABLE_MODAL } from '@app/shared/modal/messages/cash-loan-messages';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { TermsService } from '@app/shared/terms/terms-service';
import type { KwantaPromotional } from '../kwanta-service';
import { LoanAmountComponent } from '../loan-amount-component';
import { KwantaBarComponent, type KwantaWay } from './kwanta-bar-component';

/** What the customer has agreed to, and where the bank reaches them. */
export interface KwantaConsent {
  /** Comes from the bank for the chosen offer. Its `hashCode` names the offer from here on. */
  contact: Required<MaskedContactData>;
  email: string;
  privacyPolicy: boolean;
  /** The bank may open an account for the money. */
  accountOpening: boolean;
}

/** Where the money and its proof go, and what the customer must agree to. */
@Component({
  selector: 'app-authorization-kwanta',
  imports: [
    CertificateEmailComponent,
    KwantaBarComponent,
    LoanAmountComponent,
    RetryComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './authorization-kwanta-component.html',
  styleUrls: ['./kwanta-step.scss', './authorization-kwanta-component.scss'],
})
export class AuthorizationKwantaComponent {
  private readonly alerts = inject(AlertService);
  private readonly navigation = inject(NavController);
  private readonly isShown = watchPresence();
  private readonly router = inject(Router);
  private readonly terms = inject(TermsService);
  private readonly user = inject(UserService);

  /** The chosen offer, from this step on. */
  readonly info = input<KwantaPromotional>();
  readonly accepted = output<KwantaConsent>();
  readonly left = output<KwantaWay>();

  /** Each offer has contact data of its own: with those of another one, the customer would get that one. */
  protected readonly contact = resource({
    params: () => this.info(),
    loader: ({ params }) => this.getUserInformation(params.hashCode),
  });
  private readonly knownEmail = computed(() => (this.contact.hasValue() ? this.contact.value().email : ''));
  protected readonly email = linkedSignal(this.knownEmail);
  protected readonly isEmailValid = computed(() => {
    const email = this.email();
    return (!!email && email === this.knownEmail()) || AppConstants.EMAIL_PATTERN_STRICT.test(email);
  });
  protected readonly privacyPolicy = signal(false);
  protected readonly accountOpening = signal(false);
  protected readonly isValid = computed(
    () => this.contact.hasValue() && this.isEmailValid() && this.accountOpening(),
  );

  constructor() {
    effect(() => {
      if (this.contact.error()) void this.offerAnotherTry();
    });
  }

  protected openTerms(event: Event): void {
    event.preventDefault();
    this.terms.open(TermsCodes.KWANTA);
  }

  protected openAccountTerms(event: Event): void {
    event.preventDefault();
    this.terms.open(TermsCodes.ACCOUNT_OPENING, ACCOUNT_TERMS_UNAVAILABLE_MODAL);
  }

  protected accept(event: Event): void {
    event.preventDefault();
    if (!this.isValid()) return;
    this.accepted.emit({
      contact: this.contact.value()!,
      email: this.email(),
      privacyPolicy: this.privacyPolicy(),
      accountOpening: this.accountOpening(),
    });
  }

  private async getUserInformation(hashCode: string): Promise<Required<MaskedContactData>> {
    const contact = await this.user.getDataProfile({ hashCode });
    if (!isLike(contact, { hashCode: '' }) || !contact.hashCode)
      throw new Error('The answer holds no contact data');
    return { ...contact, email: contact.email ?? '' };
  }

  private async offerAnotherTry(): Promise<void> {
    if (!this.isShown()) return;
    const answer = await this.alerts.openErrorAlert(this.router.url, {
      header: 'Ocurrió un error inesperado, inténtalo nuevamente mas tarde.',
    });
    if (answer) this.contact.reload();
    if (answer === false) await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }
}
