import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import { getChannelCode } from '@app/core/phone/platform';
import type { DeviceIdentifier, HashedPassword } from '@app/core/session/session-token';
import type { EnrollmentMonitorInput } from './monitor-input-service';

/** What the bank knows of a person, by document. `idSession` is empty once that look-up has run out. */
export interface ContactDetail {
  mail: string;
  mobileNumber: string;
  idSession: string;
}

export interface AccountDocumentData {
  documentType: string;
  documentNumber: string;
  monitorInputFront: EnrollmentMonitorInput;
}

export interface PasswordChange {
  idSession: string;
  password6: HashedPassword;
  password6Compare: HashedPassword;
  typeEnrollment: number;
  originEnrollment: string;
  channel: string;
  validationId: 1;
  /** Empty when unchanged. */
  Email: string;
  monitorInputFront: EnrollmentMonitorInput & { isEnrolled: boolean };
}

/** 1 is success. */
export interface ContactUpdateResult {
  code: number;
  errorMessage?: string;
}

/** Contact data and internet password of customers, also of those who can't sign in yet. */
@Service()
export class ContactDataService {
  private readonly http = inject(HttpService);

  /** For a forgotten password. */
  getContactDataFromFISA(body: AccountDocumentData): Promise<ContactDetail> {
    return this.http.query('/enrollment/accountuserhb/AccountUserData', body);
  }

  /** For a first password. */
  getContactDetail(body: AccountDocumentData): Promise<ContactDetail> {
    return this.http.query('/enrollment/accountuserhb/contactdetail', body);
  }

  changePassword(body: PasswordChange, identifier: DeviceIdentifier): Promise<ContactUpdateResult> {
    const headers = { Identifier: String(identifier), Channel: getChannelCode() };
    return this.http.post('/enrollment/accountuserhb/update', body, { headers });
  }

  updateContactData(body: { email: string }): Promise<ContactUpdateResult> {
    return this.http.post('/hbk/managementapp/userdigital/savedata', body);
  }
}
