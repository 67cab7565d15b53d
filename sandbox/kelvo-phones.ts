import type { Bank } from './bank.ts';

/** A phone on which a customer has, or had, Kelvo: enrolled ("R") or blocked ("B"). */
interface KelvoPhone {
  documentNumber: string;
  status: 'R' | 'B';
}

interface EnrolledPhone {
  documentNumber: string;
  uuidDevice: string;
  /** Where push messages reach it. */
  fcmToken: string;
}

/** The phones that approve customers' transactions, by the id that their security SDK gives them. */
export class KelvoPhones {
  private readonly phones = new Map<string, KelvoPhone>();
  private readonly bank: Bank;

  constructor(bank: Bank) {
    this.bank = bank;
    bank.onReset(() => {
      this.phones.clear();
      // The phone that Martín has lost.
      this.register({
        documentNumber: '40125873',
        uuidDevice: '5f0c2a9e-7d41-4b8e-9c36-1e2a7f4d8b60',
        fcmToken: 'old-phone',
      });
    });
  }

  /** The customer's own phone of that id, be it enrolled or blocked. */
  find(documentNumber: string, uuidDevice: string): KelvoPhone | undefined {
    const phone = this.phones.get(uuidDevice);
    return phone?.documentNumber === documentNumber ? phone : undefined;
  }

  /** Where messages reach the phone that approves the customer's transactions, if there is one. */
  findAddress(documentNumber: string): string | undefined {
    const noted = this.bank.documents.find(`notificationTokens/C-${documentNumber}`)?.['currentTokenKelvo'];
    return noted && this.find(documentNumber, noted.uuidDevice)?.status === 'R' ? noted.fcmToken : undefined;
  }

  /** At the end of an activation. The app itself then notes where the phone gets its messages. */
  enroll(documentNumber: string, uuidDevice: string): void {
    this.phones.set(uuidDevice, { documentNumber, status: 'R' });
  }

  /** As if an activation had come to its end on that phone, the app's own note included. */
  register({ documentNumber, uuidDevice, fcmToken }: EnrolledPhone): void {
    this.enroll(documentNumber, uuidDevice);
    this.bank.documents.set(`notificationTokens/C-${documentNumber}`, {
      documentType: 'C',
      documentNumber,
      tokenApp: [],
      tokenPWA: [],
      currentTokenKelvo: {
        fcmToken,
        id: fcmToken,
        model: 'Galaxy S21',
        manufacturer: 'Samsung',
        uuidDevice,
        isAuthorizer: true,
        userAgent: '',
        enrolledAt: new Date('2024-03-08T15:20:00Z'),
      },
    });
  }
}
