import { inject, Service } from '@angular/core';
import { SERVER_TIME } from '@app/core/cloud/cloud-backend';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { ANSWER_LIMIT_MS, HttpService } from '@app/core/http/http-service';
import { getUserInfo } from '@app/core/session/session-values';
import { isLike, withTexts } from '@app/core/utils/shapes';
import { capitalizeWords } from '@app/core/utils/texts';
import { SharedRequest } from './shared-request';
import type { UserProfile } from './user-profile';

/** Where a one-time code would go. The bank masks most of both. */
export interface MaskedContactData {
  email: string;
  mobileNumber: string;
  hashCode?: string;
}

/** Who the signed-in customer is. */
@Service()
export class UserService {
  private readonly http = inject(HttpService);
  private readonly firebase = inject(FirebaseService);

  private readonly profile = new SharedRequest<UserProfile>();
  /** The profile, once a page has asked for it in this session. */
  readonly userInformation = this.profile.answer;

  getUserInformation(): Promise<UserProfile> {
    return this.profile.get(() => this.loadProfile());
  }

  /** Asks the bank in any case, and leaves the profile that the pages share alone. */
  getUserInformationForce(): Promise<UserProfile> {
    return this.http.query('/admin/user/dataprofile', {});
  }

  /** For an address that the customer has just changed. */
  changeEmail(email: string): void {
    this.profile.change({ email });
  }

  /** For the increase of the credit line. */
  async getContactData(): Promise<MaskedContactData> {
    const contact = await this.http.query<MaskedContactData>(
      '/hbk/promotion/incrementlinehb/contactdataincrement',
      {},
      { timeout: ANSWER_LIMIT_MS },
    );
    // What the bank does not know is `null` or left out. With neither field, the answer is another one.
    if (!['email', 'mobileNumber'].some((field) => field in contact))
      throw new Error('The answer holds no contact data');
    return withTexts(contact, 'email', 'mobileNumber');
  }

  /** For Kwanta. */
  getDataProfile(body: { hashCode: string }): Promise<MaskedContactData> {
    return this.http.query('/financialsoffers/kwanta/contact-dataV2', body);
  }

  /** First given name and first surname, each after a blank. */
  getFullName(): string {
    const { names = '', lastName = '' } = this.userInformation() ?? {};
    return [names.split(' ')[0], lastName]
      .filter((name) => name)
      .map((name) => ` ${capitalizeWords(name)}`)
      .join('');
  }

  /** Notes in the cloud who came in, and with which device. Nobody waits for it. */
  loadUserInformation(
    { customerId, email, names, lastName, mobileNumber }: UserProfile,
    documentNumber: string,
    device: { wildField: string; platform: string; ip: string; navigator: string },
  ): void {
    this.firebase
      .addToFirebaseCollection('userInformationResponses', {
        token: '',
        sessionDNI: documentNumber,
        createdAt: SERVER_TIME,
        customerId,
        userEmail: email,
        userName: names.toUpperCase(),
        userLastName: lastName.toUpperCase(),
        mobileNumber,
        device,
      })
      .catch(() => {
        // The customer loses nothing by it.
      });
  }

  private async loadProfile(): Promise<UserProfile> {
    const profile = await this.getUserInformationForce();
    if (!isLike(profile, { names: '' })) throw new Error('The answer holds no profile');
    return { ...withTexts(profile, 'email', 'mobileNumber'), ...getUserInfo() };
  }
}
