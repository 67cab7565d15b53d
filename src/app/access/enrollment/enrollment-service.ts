/*
 * Turns the steps of a first enrollment or a password change into requests to the bank, and judges
 * the answers. `findApplicant` comes first: the applicant it builds carries the session id, the
 * possible checks and `hasPassword`, which later steps read, so this service keeps no progress of
 * its own. Both ways of setting a password share `setPassword`, which makes the device forget the
 * last sign-in before sending and restores it unless the bank has, or may have, set the new
 * password.
 */
import { inject, Service } from '@angular/core';
import { hashPassword, LoginService } from '@app/core/auth/login-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { ContactDataService } from '@app/core/data/contact-data-service';
import { DeviceService, getWildField1 } from '@app/core/data/device-service';
import { type EnrollmentMonitorInput, MonitorInputService } from '@app/core/data/monitor-input-service';
import { ValidationService } from '@app/core/data/validation-service';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { isRefusedFor } from '@app/core/http/refusal';
import { getChannelCode, isNative } from '@app/core/phone/platform';
import type { Person } from '@app/core/session/person';
import { type Applicant, type IdentityCheck, Proofs } from './applicant';
import { type CardKey, encryptCard, readCardKey } from './card-encryption';
import { PASSWORD_UNTOUCHED } from './enrollment-errors';
import { LastSignInService } from './last-sign-in-service';
import { readReason } from './read-reason';
import { TraceabilityService } from './traceability-service';

export interface NewPassword {
  password: string;
  /**
   * Goes to the bank beside the password; nothing here compares the two.
   */
  confirmation: string;
  /** Empty to keep the address that the bank knows. */
  email: string;
  /**
   * Read by `enrollUser` alone, which sends it as 1 or 0.
   */
  acceptsDataProtection: boolean;
}

/**
 * The code may be a number or a string of digits, so read it through `readCode` before comparing.
 */
interface Answer {
  code?: number | string;
}

/** The bank sends this applicant no more codes for now. */
export class NoMoreCodes extends Error {}

/** Nobody knows whether the bank has set the password. */
export class AnswerLost extends Error {}

/**
 * Compared by `===` with the number that `readCode` returns, so these have to be numbers: a string
 * '0' would never equal 0.
 */
const { OTP_SEND_OK_CODE, OTP_VALIDATE_OK_CODE, OTP_WRONG_CODE, ENROLLMENT_OK_CODE } = OtpConstants;
const ACCOUNTS = '/enrollment/accountuserhb';

/** What the bank asks of customers who have no password for the app, until they have one. */
@Service()
export class EnrollmentService {
  private readonly contacts = inject(ContactDataService);
  private readonly device = inject(DeviceService);
  private readonly monitor = inject(MonitorInputService);
  private readonly http = inject(HttpService);
  private readonly lastSignIn = inject(LastSignInService);
  private readonly login = inject(LoginService);
  private readonly traces = inject(TraceabilityService);
  private readonly validation = inject(ValidationService);

  /** Answers whether they have a password already. */
  async checkUserEnrollment(person: Person): Promise<boolean> {
    // The same pairing of person and device facts opens `findApplicant`.
    const body = { ...person, monitorInputFront: await this.describeDevice() };
    return (
      readCode(
        await this.http.query<Answer>(`${ACCOUNTS}/validate`, body, { headers: await this.identify() }),
      ) === 0
    );
  }

  /** What the bank knows of somebody, and how they may prove who they are. */
  findApplicant(person: Person, hasPassword: boolean): Promise<Applicant> {
    return this.traces.recordFailure(person, 'STEP_SEARCH_DOCUMENT', async () => {
      const body = { ...person, monitorInputFront: await this.describeDevice() };
      // Both requests run at once, and the failure of either rejects the whole step. `hasPassword`
      // chooses the source of the contact data as well as the set of switches.
      const [found, switches] = await Promise.all([
        hasPassword ? this.contacts.getContactDataFromFISA(body) : this.contacts.getContactDetail(body),
        this.getOnOffInformation(person, hasPassword),
      ]);
      // Some answers hold the phone's number as one.
      const contact = { ...found, mobileNumber: String(found.mobileNumber ?? '') };
      // The session id goes along when a code is sent or validated and when a password is set, so
      // the process stops here without one.
      if (!contact.idSession) throw new Error('The bank has opened no session');
      // A check needs its switch and its own precondition: the face check is for the web, the SMS
      // needs a number. On the web, with all three switches on and no number, this leaves face and
      // card.
      const offered = {
        face: isOn(switches.biometria) && !isNative(),
        sms: isOn(switches.sms) && !!contact.mobileNumber,
        card: isOn(switches.pinPan),
      };
      // The order of this list is the order of `checks`, whatever the order of the switches in the
      // answer.
      const checks = (['face', 'sms', 'card'] as const).filter((check) => offered[check]);
      const applicant = { ...person, hasPassword, contact, checks };
      // Without a possible check the applicant is still returned, with an empty list and no trace
      // of success; the caller has to handle that.
      if (checks.length) this.traces.traceablityEnrollment(applicant, 'STEP_SEARCH_DOCUMENT');
      return applicant;
    });
  }

  /** Rejects with `NoMoreCodes` when that is the reason. */
  async sendOTP({ hasPassword, contact }: Applicant): Promise<void> {
    // '1' stands for a password change, '0' for a first enrollment.
    const processType = hasPassword ? '1' : '0';
    const answer = await this.validation.sendOTPEnrollment({ sessionId: contact.idSession, processType });
    // Any other numeric code is taken as the end of the codes. An answer without a code makes
    // `readCode` throw a plain error instead, so callers can tell the two apart.
    if (readCode(answer) !== OTP_SEND_OK_CODE) throw new NoMoreCodes();
  }

  /** Answers whether the code is right. */
  validateOTP(applicant: Applicant, pin: string): Promise<boolean> {
    // Has three outcomes: true for the right code, false for a wrong one, and a rejection for
    // everything else.
    return this.traces.recordFailure(applicant, 'STEP_VALIDATE_CODE', async () => {
      const { idSession: sessionId, mobileNumber } = applicant.contact;
      const identifier = await this.login.getDeviceId();
      const monitorInputFront = { ...(await this.describeDevice()), mobileNumber, identifier };
      const code = readCode(await this.validation.validateOTP({ sessionId, pin, monitorInputFront }));
      // A wrong code is an ordinary answer, not a failure: it returns before the trace of success
      // and throws nothing to `recordFailure`.
      if (code === OTP_WRONG_CODE) return false;
      if (code !== OTP_VALIDATE_OK_CODE) throw new Error(`The bank answered ${code} to the code`);
      this.traces.traceablityEnrollment(applicant, 'STEP_VALIDATE_CODE');
      return true;
    });
  }

  /** The key with which this person's card travels. */
  async getNewPublicKey({ documentNumber }: Person): Promise<CardKey> {
    return readCardKey(await this.http.query<string>(`${ACCOUNTS}/registerkeyrsa`, { documentNumber }));
  }

  /** Rejects unless the card is the applicant's and the PIN is the card's. */
  checkUserEnrollmentPinPan(applicant: Applicant, pan: string, pin: string, key: CardKey): Promise<void> {
    return this.traces.recordFailure(applicant, 'STEP_VALIDATE_PIN', async () => {
      // Fetched anew for each check, because the PIN is hashed with the codes of this very keypad.
      const keypad = await this.login.getTokenizedKeyboard();
      const body = {
        Channel: getChannelCode(),
        DocumentType: applicant.documentType,
        DocumentNumber: applicant.documentNumber,
        CardNumber: pan,
        CardType: '2',
        password4: {},
        PinPanEncrypt: encryptCard(pan, hashPassword(pin, keypad), key),
        monitorInputFront: { ...(await this.describeDevice()), isEnrolled: applicant.hasPassword },
      };
      // The content of the answer is not read: a request that resolves counts as acceptance, and a
      // rejected one skips the trace below.
      await this.http.post(`${ACCOUNTS}/ValidatePinV2`, body, { headers: await this.identify() });
      this.traces.traceablityEnrollment(applicant, 'STEP_VALIDATE_PIN');
    });
  }

  /** Tells the onboarding widget whose face it is to see. */
  async checkUserBiometriaEnroll({ documentNumber }: Person): Promise<string> {
    const { data_token } = await this.http.post<{ data_token?: string }>('/enrollment/biometrics/token', {
      userId: documentNumber,
      ip: (await this.device.getIP()).ip,
      deviceType: getWildField1(),
      userType: 'CI',
      event1: 'InitPoliticas',
      localizacion: '00.00,00.00',
      userAgent: 'xxxxxxxxx',
      country: 'ZORA',
      channel: 'ENROLAMIENTO',
      operation: 'DEVEVODIZA',
      os: 'WEB',
      contextData: '',
    });
    // An empty token is refused like a missing one, so the caller never gets an unusable string.
    if (!data_token) throw new Error('The face check got no token');
    return data_token;
  }

  /** Why the widget did not accept a face. Nobody waits for it. */
  async biometriaEnrollFailureMonitor(applicant: Applicant, biometricFailureCode: string): Promise<void> {
    const { documentNumber, documentType, hasPassword: isEnrolled } = applicant;
    const monitorInputFront = { biometricFailureCode, ...(await this.describeDevice()), isEnrolled };
    const body = { documentNumber, documentType, monitorInputFront };
    // A failed request rejects here too, so a caller that does not wait still has to catch it.
    await this.http.post('/enrollment/biometrics/failure', body, { headers: { Channel: getChannelCode() } });
  }

  /** The applicant's first password. `check` is what they have proved themselves by. */
  enrollUser(applicant: Applicant, check: IdentityCheck, entries: NewPassword): Promise<void> {
    return this.traces.recordFailure(applicant, 'STEP_REGISTER_PASSWORD', async () => {
      // False means that the bank answered with another code than success; by then `setPassword`
      // has already restored the last sign-in.
      const isDone = await this.setPassword(
        applicant,
        async () => ({
          SessionId: applicant.contact.idSession,
          ...(await this.describePassword(applicant, check, entries)),
          isProtectedPersonal: entries.acceptsDataProtection ? 1 : 0,
          isTermCondition: 1,
        }),
        async (body) => {
          const headers = { ...(await this.identify()), Channel: getChannelCode() };
          return this.http.post(`${ACCOUNTS}/contactdetail/newuser/createperson`, body, { headers });
        },
      );
      // Thrown inside `recordFailure`, so a refusal by code takes the same way as a failed
      // request.
      if (!isDone) throw new Error('error al registrar Cliente');
      const product = { product: 'product', productStatus: 'product_status' };
      this.traces.traceablityEnrollment(applicant, 'STEP_REGISTER_PASSWORD', product);
    });
  }

  /** A new password in place of a forgotten one. */
  changePassword(applicant: Applicant, check: IdentityCheck, entries: NewPassword): Promise<void> {
    return this.traces.recordFailure(applicant, 'STEP_CHANGE_PASSWORD', async () => {
      // Differs from `enrollUser` in the names of some fields and in sending through the contact
      // service, which gets the device id as an argument instead of a header.
      const isDone = await this.setPassword(
        applicant,
        async () => ({
          idSession: applicant.contact.idSession,
          ...(await this.describePassword(applicant, check, entries)),
          typeEnrollment: OtpConstants.CHANGE_PASSWORD_ENROLLMENT_TYPE,
          validationId: 1 as const,
        }),
        async (body) => this.contacts.changePassword(body, await this.login.getDeviceId()),
      );
      if (!isDone) throw new Error('The bank has not changed the password');
    });
  }

  /** Forgets the last sign-in beforehand: the answer may get lost, or come when the customer has left. */
  private async setPassword<Body>(
    applicant: Applicant,
    prepare: () => Promise<Body>,
    send: (body: Body) => Promise<Answer>,
  ): Promise<boolean> {
    // Stands outside the `try`: if forgetting fails, nothing has been sent and there is no
    // `takeBack` to call.
    const takeBack = await this.lastSignIn.forget(applicant);
    // Whether the bank may hold the new password: false while the body is prepared, true from just
    // before sending, then whatever the answer says.
    let mayBeSet = false;
    try {
      const body = await prepare();
      // Set before the call, since a request that fails on its way may still have reached the
      // bank. A failure in `prepare` leaves it false.
      mayBeSet = true;
      // If `readCode` throws, the assignment never happens and the value stays true: an answer
      // without a code proves no refusal.
      mayBeSet = readCode(await send(body)) === ENROLLMENT_OK_CODE;
      return mayBeSet;
    } catch (failure) {
      // After sending, only a refusal covered by `PASSWORD_UNTOUCHED` proves that the password is
      // as it was.
      mayBeSet &&= !isRefusedFor(failure, PASSWORD_UNTOUCHED);
      const { code, message } = readReason(failure);
      // Doubt becomes `AnswerLost` only if the failure has no code. One with a code is passed on
      // as it is, though the sign-in may stay forgotten.
      throw mayBeSet && !code ? new AnswerLost(message) : failure;
    } finally {
      // Awaited before the caller learns the outcome. A lost connection leaves `mayBeSet` true and
      // the sign-in forgotten; an answer with a refusing code restores it.
      if (!mayBeSet) await takeBack();
    }
  }

  /**
   * Any document type other than `DNI_CODE` is sent as 'CE'.
   */
  private getOnOffInformation({ documentType }: Person, hasPassword: boolean) {
    return this.http.query<Record<'biometria' | 'pinPan' | 'sms', number | string>>(`${ACCOUNTS}/onoff`, {
      documentType: documentType === Environment.DNI_CODE ? 'DNI' : 'CE',
      processType: hasPassword ? 'ChangePassword' : 'Enrollment',
    });
  }

  /** Both entries get the codes of one keypad. */
  private async describePassword(applicant: Applicant, check: IdentityCheck, entries: NewPassword) {
    // Builds the part that both password requests share; their callers add the session id under
    // the name that each endpoint takes.
    const { mobileNumber } = applicant.contact;
    const keypad = await this.login.getTokenizedKeyboard();
    // `Proofs` translates the passed check into the value that the bank gets as the origin.
    return {
      password6: hashPassword(entries.password, keypad),
      password6Compare: hashPassword(entries.confirmation, keypad),
      Email: entries.email,
      originEnrollment: Proofs[check],
      channel: AppConstants.CHANNEL_NAME,
      monitorInputFront: {
        ...(await this.describeDevice()),
        mobileNumber,
        isEnrolled: applicant.hasPassword,
      },
    };
  }

  /**
   * The two underscored names exist to leave those facts out; the rest go to the bank.
   */
  private async describeDevice(): Promise<EnrollmentMonitorInput> {
    const {
      language: _language,
      architecture: _architecture,
      ...facts
    } = await this.monitor.getMonitorInput();
    return facts;
  }

  private async identify(): Promise<{ Identifier: string }> {
    return { Identifier: String(await this.login.getDeviceId()) };
  }
}

/** An answer without a code says nothing, least of all yes. */
function readCode({ code }: Answer): number {
  // `Number` alone would turn an empty string or null into 0, which `checkUserEnrollment` takes
  // for a yes. Here 0 and '0' both give 0, while undefined, '' and -1 throw.
  if (!/^\d+$/.test(String(code))) throw new Error('The answer has no code');
  return Number(code);
}

/**
 * Accepts 1 and '1'; anything else, a missing switch included, counts as off.
 */
function isOn(value: number | string): boolean {
  return String(value) === '1';
}
