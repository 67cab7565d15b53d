import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  signal,
  viewChild,
} from '@angular/core';
import { form, FormField, readonly, validate } from '@angular/forms/signals';
import { Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { ContactDataService } from '@app/core/data/contact-data-service';
import { getPlatformName } from '@app/core/data/device-service';
import { UserService } from '@app/core/data/user-service';
import { isNative } from '@app/core/phone/platform';
import { watchWideScreen } from '@app/core/utils/screen-width';
import { AlertService } from '@app/shared/alert/alert-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { UPDATE_PHONE_CONTACT_MODAL } from '@app/shared/modal/messages/enrollment-messages';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import { MaskEmailPipe } from './mask-email-pipe';
import { StoreMessageComponent } from './store-message-component';

const {
  APP_STORE_APP_URL,
  APP_STORE_BUTTON_TEXT,
  CONTACT_UPDATE_OK,
  EMAIL_PATTERN,
  NAME_ONLY_TEXT,
  NO_PHONE_TEXT,
  PLAY_STORE_APP_URL,
  PLAY_STORE_BUTTON_TEXT,
} = AppConstants;

const stores: Partial<Record<string, { text: string; url: string }>> = {
  android: { text: PLAY_STORE_BUTTON_TEXT, url: PLAY_STORE_APP_URL },
  ios: { text: APP_STORE_BUTTON_TEXT, url: APP_STORE_APP_URL },
};

/** HTML. Stands where others are sent to the app. */
const ADVICE_IN_APP = UPDATE_PHONE_CONTACT_MODAL.message.replace('Contáctate', 'contáctate');

/** How the bank reaches the customer. Only the e-mail address can be changed here. */
@Component({
  selector: 'app-contact-information',
  imports: [
    BusyDirective,
    FieldComponent,
    FormField,
    GlobalHeaderComponent,
    HideTextPipe,
    IonContent,
    MaskEmailPipe,
    PrivateDirective,
    RouterLink,
    StoreMessageComponent,
  ],
  templateUrl: './contact-information-page.html',
  styleUrl: './contact-information-page.scss',
})
export class ContactInformationPage {
  private readonly alerts = inject(AlertService);
  private readonly contactData = inject(ContactDataService);
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  private readonly user = inject(UserService);

  protected readonly profile = this.user.userInformation;
  protected readonly agencies = `/${HomeRoutes.ZELMAR_AGENCIES}`;
  protected readonly isWide = watchWideScreen();
  protected readonly downloadButton = isNative() ? undefined : stores[getPlatformName()];

  protected readonly showNoContactInformationMessage = computed(() => {
    const { email, mobileNumber } = this.profile() ?? {};
    return !email && !mobileNumber;
  });
  /** HTML. */
  protected readonly informationMessage = computed(() => {
    if (this.profile()?.mobileNumber) return '';
    const text = this.showNoContactInformationMessage() ? NAME_ONLY_TEXT : NO_PHONE_TEXT;
    return isNative() ? text.replace(/[^>]+$/, ADVICE_IN_APP) : text;
  });

  private readonly entries = signal({ email: '' });
  protected readonly fields = form(this.entries, (path) => {
    readonly(path.email, () => this.loading());
    validate(path.email, ({ value }) =>
      EMAIL_PATTERN.test(value()) ? undefined : { kind: 'email', message: 'El email es inválido' },
    );
  });
  protected readonly enableUpdate = computed(
    () => this.fields().valid() && this.entries().email !== this.profile()?.email,
  );
  protected readonly showForm = signal(false);
  protected readonly loading = signal(false);

  private readonly emailInput = viewChild<ElementRef<HTMLInputElement>>('emailInput');

  protected showSaveButton(): void {
    this.fields().reset({ email: this.profile()?.email ?? '' });
    this.showForm.set(true);
    afterNextRender(() => this.emailInput()?.nativeElement.focus(), { injector: this.injector });
  }

  protected async emailEdit(event?: Event): Promise<void> {
    event?.preventDefault();
    if (!this.enableUpdate() || this.loading()) return;
    const { email } = this.entries();
    const { url } = this.router;
    this.loading.set(true);
    try {
      const { code, errorMessage } = await this.contactData.updateContactData({ email });
      if (code !== CONTACT_UPDATE_OK) throw { errorMessage };
      this.user.changeEmail(email);
      // Nobody waits for it, and its answer may still name the old address.
      this.user.getUserInformationForce().catch(() => undefined);
      this.showForm.set(false);
    } catch (failure) {
      const { errorMessage } = failure as { errorMessage?: string };
      void this.alerts
        .openErrorAlert(url, { header: errorMessage })
        .then((again) => (again ? this.emailEdit() : undefined));
    } finally {
      this.loading.set(false);
    }
  }
}
