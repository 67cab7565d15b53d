import { TestBed } from '@angular/core/testing';
import { OpenAccountService } from '@app/core/data/open-account-service';
import { OfferedAccountsService } from './offered-accounts-service';

const CLIENT = {
  cellphone: '961735482',
  email: 'ana@correo.example',
  documentNumber: '45871236',
  fullName: 'ANA',
};

it.each([
  [
    'a salary account decides what is asked for',
    ['AC001002', 'AC001011'],
    { dataClient: CLIENT },
    'AC001011',
    true,
  ],
  ['of equals, the first one does', ['AC001004', 'AC001002'], { dataClient: CLIENT }, 'AC001004', false],
  [
    'a customer without an e-mail, or a salary',
    ['AC001002'],
    { dataClient: { ...CLIENT, email: '' }, dataAmountNetSoles: null },
    'AC001002',
    false,
  ],
  [
    'named by the page before',
    ['AC001004', 'AC001002'],
    { dataClient: CLIENT },
    'AC001004',
    true,
    ['AC001004', 'AC001002'],
  ],
  ['an answer that is the customer alone', ['AC001002'], CLIENT, 'AC001002', true],
])('offers accounts: %s', async (_case, accountType, answer, asked, isDataValid, wanted?: string[]) => {
  const getDataClient = vi.fn(async () => answer);
  const checkBlackList = async () => ({ sessionId: 'session', isBlackList: false, accountType });
  TestBed.configureTestingModule({
    providers: [{ provide: OpenAccountService, useValue: { checkBlackList, getDataClient } }],
  });
  const offers = await TestBed.inject(OfferedAccountsService).getOffers(wanted);
  expect(getDataClient).toHaveBeenCalledExactlyOnceWith({ typeAccount: asked });
  expect(offers).toHaveLength(accountType.length);
  const responseDataClient = { dataClient: {}, dataCurrency: [], dataAmountNetSoles: [] };
  expect(offers[0].opening).toMatchObject({ sessionId: 'session', isDataValid, responseDataClient });
});
