import { computed, linkedSignal, signal } from '@angular/core';
import type { SavedUser } from '@app/core/auth/saved-user-service';
import { AppConstants } from '@app/core/constants/app-constants';
import {
  type DocumentTypeOption,
  documentTypeOptions,
  DocumentTypes,
} from '@app/core/environment/document-types';
import type { Person } from '@app/core/session/person';
import { keepInSession, SessionKeys } from '@app/core/session/session-keys';

/** Who signs in, and the password. A customer whom the device knows types the password alone. */
export class LoginForm {
  readonly user = signal<SavedUser | undefined>(undefined);
  readonly kind = signal<DocumentTypeOption>(DocumentTypes.DNI);
  readonly documentNumber = signal('');
  readonly password = signal('');
  /** By the bank, until another one is typed. */
  readonly passwordRefused = linkedSignal({ source: this.password, computation: () => false });
  /** A field complains only once the customer has left it. */
  readonly documentTouched = signal(false);
  readonly passwordTouched = signal(false);

  readonly customer = computed((): Person => {
    const { documentType, documentNumber } = this.user() ?? {
      documentType: this.kind().value,
      documentNumber: this.documentNumber(),
    };
    return { documentNumber, documentType };
  });

  private readonly documentValid = computed(
    () => !!this.user() || this.documentNumber().length === this.kind().length,
  );
  private readonly passwordValid = computed(() => this.password().length === AppConstants.PASSWORD_LENGTH);
  readonly valid = computed(() => this.documentValid() && this.passwordValid());
  readonly documentError = computed(() => this.documentTouched() && !this.documentValid());
  readonly passwordError = computed(() => this.passwordTouched() && !this.passwordValid());

  changeCredentialType(value: string): void {
    this.kind.set(documentTypeOptions.find((kind) => kind.value === value)!);
    this.clear();
  }

  /** Each kind has its own length. */
  chooseKindOf(documentNumber: string): void {
    const kind = documentTypeOptions.find(({ length }) => length === documentNumber.length);
    if (kind) this.kind.set(kind);
  }

  /** For a reload of the page. The password has to be typed again. */
  keepCustomer(): void {
    keepInSession(SessionKeys.INTERRUPTED_SIGN_IN, JSON.stringify(this.customer()));
  }

  /** Answers whether there was one to bring back. */
  restoreCustomer(): boolean {
    const kept = sessionStorage.getItem(SessionKeys.INTERRUPTED_SIGN_IN);
    if (!kept) return false;
    sessionStorage.removeItem(SessionKeys.INTERRUPTED_SIGN_IN);
    const { documentType, documentNumber }: Person = JSON.parse(kept);
    this.changeCredentialType(documentType);
    this.documentNumber.set(documentNumber);
    return true;
  }

  clear(): void {
    this.documentNumber.set('');
    this.documentTouched.set(false);
    this.clearPassword();
  }

  clearPassword(): void {
    this.password.set('');
    this.passwordTouched.set(false);
  }
}
