import { TestBed } from '@angular/core/testing';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { StorageService } from '@app/core/phone/storage-service';
import { IdnowService } from './idnow-service';
import { KelvoService } from './kelvo-service';

test.each([
  ['is blocked', '45871236', () => Promise.resolve(), ['record removed', 'phone cleared']],
  ['could still approve', '45871236', () => Promise.reject(new Error('still enrolled')), []],
  ['is this one, and its customer unknown', undefined, () => Promise.resolve(), ['phone cleared']],
  ['is blocked, and this one another customer’s', '40125873', () => Promise.resolve(), ['record removed']],
])('when the authorizing phone %s', async (_case, documentNumber, blockDevice, expected) => {
  const done: string[] = [];
  const firebase = {
    getCurrentTokenKelvo: async () => ({ uuidDevice: 'phone' }),
    deleteCurrentTokenKelvo: async () => done.push('record removed'),
  };
  const storage = { get: async () => documentNumber && '45871236', remove: async () => undefined };
  const idnow = { blockDevice, clearEnrollmentIdNow: async () => done.push('phone cleared') };
  TestBed.configureTestingModule({
    providers: [
      { provide: FirebaseService, useValue: firebase },
      { provide: IdnowService, useValue: idnow },
      { provide: StorageService, useValue: storage },
    ],
  });
  await TestBed.inject(KelvoService)
    .unsubscribeActiveDevice(documentNumber)
    .catch(() => undefined);
  expect(done).toEqual(expected);
});
