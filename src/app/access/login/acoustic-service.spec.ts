import { TestBed } from '@angular/core/testing';
import type { CloudBackend } from '@app/core/cloud/cloud-backend';
import { CloudStore } from '@app/core/cloud/cloud-store';
import { PushService } from '@app/core/phone/push-service';
import { Documents } from '../../../../sandbox/documents';
import { AcousticService } from './acoustic-service';

vi.mock('@capacitor/app', () => ({ App: { getInfo: async () => ({ version: '60.24' }) } }));

describe('when the push vendor is told whose phone this is', () => {
  const customer = { documentType: 'C', documentNumber: '1' };
  const phone = { userId: 'vendor-id' };
  const verify = () => TestBed.inject(AcousticService).verifyInvokeEIAcoustic(customer, phone);
  let documents: Documents;

  beforeEach(() => {
    documents = new Documents();
    const backend: Partial<CloudBackend> = {
      read: async (path) => documents.find(path),
      query: async (query) => documents.select(query),
      set: async (path, data) => documents.set(path, data),
      update: async (path, changes) => documents.update(path, changes),
    };
    const store = { call: (run: (cloud: typeof backend) => unknown) => run(backend) };
    TestBed.configureTestingModule({ providers: [{ provide: CloudStore, useValue: store }] });
    vi.spyOn(TestBed.inject(PushService), 'hasPermission').mockResolvedValue(true);
  });

  it.each([
    ['a new customer', {}, true],
    ['a customer with another phone', { 'C-1': 'old-id' }, true],
    ['a customer who was told before', { 'C-1': 'vendor-id' }, false],
    ["a phone that was another customer's", { 'C-2': 'vendor-id' }, false],
  ])('%s', async (_name, known, expected) => {
    for (const [id, userId] of Object.entries(known)) {
      documents.set(`notificationTokensAcoustic/${id}`, { userId });
    }
    expect(await verify()).toBe(expected);
    if (!expected) return;
    await TestBed.inject(AcousticService).setDocumentNTA(customer, phone);
    expect(await verify()).toBe(false);
    const record = documents.find('notificationTokensAcoustic/C-1');
    expect(record).toMatchObject({ history: [{ userId: 'vendor-id', currentVersion: '60.24' }] });
  });

  it('not while messages are switched off', async () => {
    vi.spyOn(TestBed.inject(PushService), 'hasPermission').mockResolvedValue(false);
    expect(await verify()).toBe(false);
  });
});
