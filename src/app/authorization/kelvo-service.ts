import { inject, Service } from '@angular/core';
import { Subject } from 'rxjs';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import type { KelvoSettings } from '@app/core/cloud/kelvo-settings';
import { AppConstants } from '@app/core/constants/app-constants';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { Environment } from '@app/core/environment/environment';
import { AccountManagerService } from '@app/core/phone/account-manager-service';
import { isNative } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import { delay } from '@app/core/utils/waiting';
import { ModalService } from '@app/shared/modal/modal-service';
import { DigitalAuthService } from './digital-auth-service';
import { IdnowService } from './idnow-service';

/** Whether the customer has Kelvo on a phone, and whether it is this one. */
export interface KelvoOnPhone {
  hasActiveKelvoPhone: boolean;
  isSamePhone: boolean;
}

const { KelvoFactorKeys, KelvoInitiativeKeys, KELVO_ACTIVATION_KEY } = DigitalAuthConstants;

/** Device-store key: how often the current PIN was wrong where it can be changed, whenever that was. */
export const PIN_ATTEMPTS_KEY = 'CHANGE_KELVO_PASSWORD_ATTEMPTS';

/** In a browser, or when it can't be found out in time. */
const NOT_FOUND: KelvoOnPhone = { hasActiveKelvoPhone: false, isSamePhone: false };
const LOOK_LIMIT_MS = 4000;

/** What several pages ask about Kelvo, the customer's authenticator. */
@Service()
export class KelvoService {
  private readonly digitalAuth = inject(DigitalAuthService);
  private readonly idnow = inject(IdnowService);
  private readonly firebase = inject(FirebaseService);
  private readonly accounts = inject(AccountManagerService);
  private readonly modals = inject(ModalService);
  private readonly storage = inject(StorageService);

  /** The customer's phone approves nothing any more. For whoever shows it at that moment. */
  readonly unsubscribed = new Subject<void>();

  /** The factor that the customer approves with on this phone: one of `KelvoFactorKeys`, or null. */
  async getKelvoFactor(): Promise<string | null> {
    if (!isNative()) throw new Error('method only available in native platforms');
    for (const factor of Object.values(KelvoFactorKeys)) {
      if (await this.idnow.compareSecureData(factor, KelvoFactorKeys.factor)) return factor;
    }
    return null;
  }

  /** The PIN by which the customer approves on this phone. Whoever guessed at the last one has not tried this one. */
  async savePin(pin: string): Promise<void> {
    await this.idnow.saveSecureData(writePin(pin), KelvoFactorKeys.pin);
    await this.storage.remove(PIN_ATTEMPTS_KEY);
  }

  comparePin(pin: string): Promise<boolean> {
    return this.idnow.compareSecureData(writePin(pin), KelvoFactorKeys.pin);
  }

  /** Whether the customer really wants to be rid of Kelvo. The bank has words of its own for the question. */
  async confirmRemoval(alert?: KelvoSettings['unrollAlert']): Promise<boolean> {
    const answer = await this.modals.open(
      {
        ...alert,
        primaryButtonText: alert?.buttonPrimaryText ?? 'Dar de baja',
        secondaryButtonText: 'Cancelar',
      },
      { cssClass: 'form-modal small' },
    );
    return answer === AppConstants.MODAL_PRIMARY_PRESSED;
  }

  /**
   * Removes Kelvo from the phone that approves the transactions of a customer who has proved their password, be it this
   * phone or another. Without a customer, from this phone alone: anybody may hold it. Rejects, and changes nothing, while
   * the phone could still approve.
   */
  async unsubscribeActiveDevice(provedCustomer?: string): Promise<void> {
    const owner = await this.storage.get<string>(KELVO_ACTIVATION_KEY);
    const documentNumber = provedCustomer ?? (await this.getUserPreLoggedForKelvo());
    const isBlocked = !!documentNumber && (await this.blockAuthorizer(documentNumber, !provedCustomer));
    // The Kelvo on this phone may be another customer's.
    if (!owner || owner === documentNumber) {
      if (isBlocked) await this.storage.remove(KELVO_ACTIVATION_KEY);
      await this.idnow.clearEnrollmentIdNow().catch(() => undefined);
    }
    this.unsubscribed.next();
  }

  /** The document number of the customer whose Kelvo is on this phone, or who signed in on it last. */
  async getUserPreLoggedForKelvo(): Promise<string | null> {
    const activated = await this.storage.get<string>(KELVO_ACTIVATION_KEY);
    return activated || ((await this.accounts.getAccount())?.documentNumber ?? null);
  }

  /** What the authorization widget is told. Never rejects, and keeps nobody waiting who approves by SMS. */
  hasKelvoOnPhone(documentNumber: string): Promise<KelvoOnPhone> {
    const found = this.lookForKelvo(documentNumber).catch(() => NOT_FOUND);
    return Promise.race([found, delay(LOOK_LIMIT_MS).then(() => NOT_FOUND)]);
  }

  /** On which phone the customer has Kelvo, as far as the bank lets them replace or remove it. */
  async findActivePhone(documentNumber: string): Promise<'this' | 'other' | undefined> {
    const person = { documentType: Environment.DNI_CODE, documentNumber };
    const [asksForThis, asksForOther] = await Promise.all([
      this.checkKelvoInitiative(KelvoInitiativeKeys.DAR_DE_BAJA_KELVO),
      this.checkKelvoInitiative(KelvoInitiativeKeys.DISPOSITIVO_NUEVO),
    ]);
    const [here, device] = await Promise.all([
      asksForThis ? this.idnow.getDeviceStatus(documentNumber) : undefined,
      asksForOther ? this.firebase.getCurrentTokenKelvo(person) : undefined,
    ]);
    if (here?.isEnrolled) return 'this';
    if (!device?.uuidDevice || device.uuidDevice === here?.uuidDeviceReturn) return undefined;
    const { isEnrolled } = await this.idnow.getDeviceStatus(documentNumber, device.uuidDevice);
    return isEnrolled ? 'other' : undefined;
  }

  /** Whether one of `KelvoInitiativeKeys` is switched on. */
  async checkKelvoInitiative(key: string): Promise<boolean> {
    return !!(await this.firebase.getInitiativeKelvo(key))?.enabled;
  }

  private async lookForKelvo(documentNumber: string): Promise<KelvoOnPhone> {
    if (!isNative()) return NOT_FOUND;
    const person = { documentType: Environment.DNI_CODE, documentNumber };
    const [isAsked, device, token] = await Promise.all([
      this.checkKelvoInitiative(KelvoInitiativeKeys.NEW_DEVICE_IMPROVEMENT),
      this.firebase.getCurrentTokenKelvo(person),
      this.digitalAuth.getOAuthToken(documentNumber),
    ]);
    if (!isAsked) return NOT_FOUND;
    const here = await this.idnow.getDeviceStatus(documentNumber, undefined, token);
    if (here.isEnrolled) return { hasActiveKelvoPhone: true, isSamePhone: true };
    if (!device?.uuidDevice) return NOT_FOUND;
    if (device.uuidDevice === here.uuidDeviceReturn) return { hasActiveKelvoPhone: false, isSamePhone: true };
    const { isEnrolled } = await this.idnow.getDeviceStatus(documentNumber, device.uuidDevice, token);
    return { hasActiveKelvoPhone: isEnrolled, isSamePhone: false };
  }

  /** False when no phone approves for this customer, or only one that has to be left alone. */
  private async blockAuthorizer(documentNumber: string, onlyHere: boolean): Promise<boolean> {
    const person = { documentType: Environment.DNI_CODE, documentNumber };
    const device = await this.firebase.getCurrentTokenKelvo(person);
    if (!device?.uuidDevice) return false;
    if (onlyHere && device.uuidDevice !== (await this.idnow.getDeviceStatusSDK(documentNumber)).uuidDevice)
      return false;
    await this.idnow.blockDevice(documentNumber, device.uuidDevice);
    await this.firebase.deleteCurrentTokenKelvo(person);
    return true;
  }
}

/** As the phone's secure store has it. */
function writePin(pin: string): string {
  return [...pin].join('-');
}
