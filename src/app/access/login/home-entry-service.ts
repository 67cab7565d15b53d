import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IdnowService } from '@app/authorization/idnow-service';
import { KelvoService } from '@app/authorization/kelvo-service';
import { CustomerIdService } from '@app/core/auth/customer-id-service';
import { SavedUserService } from '@app/core/auth/saved-user-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { MenuOptionsService } from '@app/core/data/menu-options-service';
import { ObserverService } from '@app/core/data/observer-service';
import { ProductService } from '@app/core/data/product-service';
import { RewardPointsService } from '@app/core/data/reward-points-service';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { SavingsService } from '@app/core/data/savings-service';
import { UserService } from '@app/core/data/user-service';
import { DocumentTypes } from '@app/core/environment/document-types';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { AccountManagerService } from '@app/core/phone/account-manager-service';
import { BiometricService } from '@app/core/phone/biometric-service';
import { isNative } from '@app/core/phone/platform';
import type { Person } from '@app/core/session/person';
import type { SignInCredentials } from '@app/core/session/session-token';
import { ModalService } from '@app/shared/modal/modal-service';

/** What the address of the login page can name under `redirecTo`, to be opened after the sign-in. */
const LOGIN_REDIRECTS = [
  { shortURL: 'credit', realURL: HomeRoutes.CREDIT },
  { shortURL: 'payment', realURL: HomeRoutes.PAYMENTS },
  { shortURL: 'on-off', realURL: HomeRoutes.ON_OFF_CARDS },
];

/** Leads a customer who has just signed in from the login page into the app. */
@Service()
export class HomeEntryService {
  private readonly router = inject(Router);
  private readonly navigation = inject(NavController);
  private readonly modals = inject(ModalService);
  private readonly users = inject(UserService);
  private readonly savedUsers = inject(SavedUserService);
  private readonly customerIds = inject(CustomerIdService);
  private readonly changes = inject(ObserverService);
  private readonly products = inject(ProductService);
  private readonly savings = inject(SavingsService);
  private readonly offers = inject(RuoffersService);
  private readonly points = inject(RewardPointsService);
  private readonly menuOptions = inject(MenuOptionsService);
  private readonly cloud = inject(FirebaseService);
  private readonly notifications = inject(NotificationService);
  private readonly kelvo = inject(KelvoService);
  private readonly idnow = inject(IdnowService);
  private readonly accounts = inject(AccountManagerService);
  private readonly biometrics = inject(BiometricService);

  /** `typed` tells a sign-in with the password from one that the phone repeated. */
  async enterHome(credentials: SignInCredentials, typed: boolean): Promise<void> {
    this.callHomeRequests();
    const registered = typed && this.registerAccount(credentials);
    await this.navigate();
    this.callLaterRequests();
    void this.saveUserInfo(credentials);
    void this.registerDevice(credentials);
    await registered;
    if (isNative()) await this.openBiometricSuggestionModal();
  }

  /** Home makes these requests, too, and finds them under way. */
  private callHomeRequests(): void {
    void Promise.allSettled([
      this.customerIds
        .getCustomerId()
        .then((customerId) => this.products.getAuthenticatedConsolidatedProductsWebPwa({ customerId })),
      this.savings.getDetailPassivesSaving(),
      this.savings.getDetailPassivesCts(),
      this.offers.preloadRuoOffers(),
      this.products.getCreditCardTypes(),
    ]);
  }

  /** Few calls to one host leave a browser at a time: these don't keep the figures waiting. */
  private callLaterRequests(): void {
    void Promise.allSettled([
      this.products.getTiramoTypes(),
      this.points.getSegmentDirection(),
      this.menuOptions.checkMenuOptions(),
    ]);
  }

  private async saveUserInfo(credentials: SignInCredentials): Promise<void> {
    try {
      const { customerId, names } = await this.users.getUserInformation();
      const known = await this.customerIds.getCustomerId();
      await this.savedUsers.saveUserInfo({ ...credentials, name: names, customerId });
      // The bank has given them another number since their last sign-in: home has asked for the cards of the old one.
      if (known !== customerId) this.changes.changeValue(true);
    } catch (failure) {
      console.error('getUserInformation error', (failure as MappedHttpError).status ?? failure);
      // Nobody is greeted by another customer's name.
      const known = await this.savedUsers.getUserInfo();
      if (known?.documentNumber !== credentials.documentNumber) await this.savedUsers.clearUserInfo();
    }
  }

  private async navigate(): Promise<void> {
    const { redirecTo, returnUrl } = this.router.parseUrl(this.router.url).queryParams;
    const target = LOGIN_REDIRECTS.find(({ shortURL }) => shortURL === redirecTo);
    if (target) {
      await this.navigation.navigateRoot([`/${target.realURL}`, { from: 'login' }]);
      return;
    }
    await this.navigation.navigateRoot([RouteConstants.HOME], {
      // From there home goes on to the page that the customer first asked for.
      queryParams: { returnUrl },
      replaceUrl: true,
      state: { from: 'login' },
    });
  }

  /** Messages reach the customer here from now on. */
  private async registerDevice({ documentType, documentNumber }: SignInCredentials): Promise<void> {
    const customer = { documentType, documentNumber };
    await this.notifications.requestPermission(customer);
    if (!isNative() || documentType !== DocumentTypes.DNI.value) return;
    await this.storeCurrentTokenKelvo(customer).catch(() => {
      // The next sign-in tries again.
    });
  }

  /** Requests for approval don't find a phone that has Kelvo but is not on record with it. */
  private async storeCurrentTokenKelvo(person: Person): Promise<void> {
    const { DAR_DE_BAJA_KELVO } = DigitalAuthConstants.KelvoInitiativeKeys;
    if (!(await this.kelvo.checkKelvoInitiative(DAR_DE_BAJA_KELVO))) return;
    if (await this.cloud.getCurrentTokenKelvo(person)) return;
    const { isEnrolled, uuidDeviceReturn: uuidDevice } = await this.idnow.getDeviceStatus(
      person.documentNumber,
    );
    if (!isEnrolled) return;
    const userAgent = navigator.userAgent.toLowerCase();
    await this.notifications.requestPermission(person, { uuidDevice, userAgent });
  }

  /** Without a store on this phone, or in a browser, the password stays the only way in. */
  private async registerAccount(credentials: SignInCredentials): Promise<void> {
    const { documentType, documentNumber, password6 } = credentials;
    await this.accounts.registerAccount(documentType, documentNumber, password6).catch(() => undefined);
  }

  /** Asks once whether the fingerprint or the face may take the password's place. */
  private async openBiometricSuggestionModal(): Promise<void> {
    if (await this.biometrics.isBiometricSetUp()) return;
    const hardware = await this.biometrics.availableHardware();
    if (!hardware) return;
    const [name, longName, icon] =
      hardware === 'face'
        ? ['Face ID', 'Face ID', 'i-faceid']
        : ['tu huella', 'huella digital', 'i-fingerprint'];
    const answer = await this.modals.open(
      {
        message: `<b>¡Ingresa fácilmente con ${name}!</b><br>¿Te gustaría habilitar el ingreso con ${longName}? Lo puedes cambiar más tarde en Ajustes.`,
        primaryButtonText: '¡Si!',
        secondaryButtonText: 'No, gracias',
        showCloseButton: false,
        icon,
      },
      { backdropDismiss: false },
    );
    // Without an answer the question didn't come up: another dialog was on screen until the customer moved on.
    if (answer === AppConstants.MODAL_PRIMARY_PRESSED) await this.biometrics.enableBiometricConfig();
    else if (answer) await this.biometrics.disableBiometricConfig();
  }
}
