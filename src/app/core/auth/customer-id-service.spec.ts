import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/data/user-service';
import { keepInSession, SessionKeys } from '@app/core/session/session-keys';
import { CustomerIdService } from './customer-id-service';
import { SavedUserService } from './saved-user-service';

describe("the customer's number", () => {
  afterEach(() => {
    localStorage.clear();
    sessionStorage.clear();
  });

  it('comes from the device where it has greeted this very customer, or else from the bank', async () => {
    const getUserInformation = async () => ({ customerId: 'from the bank' });
    TestBed.configureTestingModule({
      providers: [{ provide: UserService, useValue: { getUserInformation } }],
    });
    const greeted = { documentType: 'C', documentNumber: '45871236' };
    const saved = { ...greeted, name: 'ANA', customerId: 'from the device' };
    await TestBed.inject(SavedUserService).saveUserInfo(saved);
    const numbers = [];
    for (const person of [greeted, { ...greeted, documentType: '2' }]) {
      keepInSession(SessionKeys.USER_INFO, JSON.stringify(person));
      numbers.push(await TestBed.inject(CustomerIdService).getCustomerId());
    }
    expect(numbers).toEqual(['from the device', 'from the bank']);
  });
});
