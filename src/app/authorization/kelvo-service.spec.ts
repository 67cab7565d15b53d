import { TestBed } from '@angular/core/testing';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { IdnowService } from './idnow-service';
import { KelvoService } from './kelvo-service';

test.each([
  ['is blocked', '45871236', () => Promise.resolve(), ['record removed', 'phone cleared']],
  ['could still approve', '45871236', () => Promise.reject(new Error('still enrolled')), []],
  ['is this one, and its customer unknown', undefined, () => Promise.resolve(), ['phone cleared']],
])('when the authorizing phone %s', async (_case, documentNumber, blockDevice, expected) => {
  const done: string[] = [];
  const firebase = {
    getCurrentTokenKelvo: async () => ({ uuidDevice: 'phone' }),
    deleteCurrentTokenKelvo: async () => done.push('record removed'),
  };
  const idnow = { blockDevice, clearEnrollmentIdNow: async () => done.push('phone cleared') };
  TestBed.configureTestingModule({
    providers: [
      { provide: FirebaseService, useValue: firebase },
      { provide: IdnowService, useValue: idnow },
    ],
  });
  await TestBed.inject(KelvoService)
    .unsubscribeActiveDevice(documentNumber)
    .catch(() => undefined);
  expect(done).toEqual(expected);
});
