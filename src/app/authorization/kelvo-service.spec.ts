import { TestBed } from '@angular/core/testing';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { StorageService } from '@app/core/phone/storage-service';
import { IdnowService } from './idnow-service';
import { KelvoService } from './kelvo-service';

const ANA = '45871236';
const MARTIN = '40125873';
const succeed = () => Promise.resolve();
const fail = () => Promise.reject(new Error('still enrolled'));

test.each([
  ['is blocked', ANA, ANA, succeed, ['record removed', 'phone cleared']],
  ['could still approve', ANA, ANA, fail, []],
  ['is blocked, and this one another customer’s', ANA, MARTIN, succeed, ['record removed']],
  [
    'is this one, and nobody has proved who they are',
    ANA,
    undefined,
    succeed,
    ['record removed', 'phone cleared'],
  ],
  [
    'is another one, and nobody has proved who they are',
    ANA,
    undefined,
    succeed,
    ['phone cleared'],
    'old phone',
  ],
  ['is this one, and its customer unknown', undefined, undefined, succeed, ['phone cleared']],
])(
  'when the authorizing phone %s',
  async (_case, owner, provedCustomer, blockDevice, expected, here = 'phone') => {
    const done: string[] = [];
    const firebase = {
      getCurrentTokenKelvo: async () => ({ uuidDevice: 'phone' }),
      deleteCurrentTokenKelvo: async () => done.push('record removed'),
    };
    const storage = { get: async () => owner, remove: async () => undefined };
    const idnow = {
      blockDevice,
      getDeviceStatusSDK: async () => ({ uuidDevice: here }),
      clearEnrollmentIdNow: async () => done.push('phone cleared'),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: FirebaseService, useValue: firebase },
        { provide: IdnowService, useValue: idnow },
        { provide: StorageService, useValue: storage },
      ],
    });
    await TestBed.inject(KelvoService)
      .unsubscribeActiveDevice(provedCustomer)
      .catch(() => undefined);
    expect(done).toEqual(expected);
  },
);
