import { TestBed } from '@angular/core/testing';
import { PushService } from '@app/core/phone/push-service';
import { StorageService } from '@app/core/phone/storage-service';
import { formatUserId, type Person } from '@app/core/session/person';
import { SessionEnd } from '@app/core/session/session-end';
import { Documents, type Data } from '../../../../sandbox/documents';
import type { CloudBackend } from './cloud-backend';
import { CloudStore } from './cloud-store';
import { ConfigDefaults } from './config-defaults';
import { FirebaseService } from './firebase-service';
import { PhoneOwnerService } from './phone-owner-service';

describe("the cloud's documents", () => {
  let documents: Documents;
  let reachable: boolean;
  let lostCall: string | undefined;
  let cloud: FirebaseService;

  beforeEach(() => {
    localStorage.clear();
    documents = new Documents();
    reachable = true;
    lostCall = undefined;
    const backend: Partial<CloudBackend> = {
      read: async (path) => documents.find(path),
      query: async (query) => documents.select(query),
      set: async (path, data) => documents.set(path, data),
      update: async (path, changes) => documents.update(path, changes),
    };
    const store = {
      call: async <T>(run: (backend: CloudBackend) => Promise<T>) => {
        if (!reachable) throw new Error('unreachable');
        const lose = { [lostCall!]: () => Promise.reject(new Error('lost')) };
        return run({ ...backend, ...lose } as CloudBackend);
      },
    };
    TestBed.configureTestingModule({ providers: [{ provide: CloudStore, useValue: store }] });
    cloud = TestBed.inject(FirebaseService);
  });

  const all = (collection: string) =>
    documents.select({ collection, where: [] }).map(({ data }) => data as Data);

  it('keeps the last start configuration, and defaults, while the cloud is unreachable', async () => {
    const storage = TestBed.inject(StorageService);
    documents.set('appData/initConfig', { synerise: { urlSliderImage: 'summer.png' } });
    await cloud.queryInitConfig();
    reachable = false;
    vi.spyOn(console, 'error').mockReturnValue();
    await cloud.queryInitConfig();
    expect(await storage.get('synerise')).toEqual({ urlSliderImage: 'summer.png' });
    expect(await cloud.getMaintenanceModalConfig()).toEqual(ConfigDefaults.MAINTENANCE_MODAL);
    expect(await cloud.getConfig('promotions')).toBeUndefined();
  });

  it('can do without questions about Kelvo, except where there is nothing else to read', async () => {
    documents.set('config/kelvo', { faq: null, steps: [{ order: 1, step: 'Ten a la mano tu DNI.' }] });
    expect((await cloud.getKelvoConfig()).steps).toHaveLength(1);
    await expect(cloud.getFaqKelvo()).rejects.toThrow();
    documents.set('config/kelvo', { faq: [] });
    expect(await cloud.getFaqKelvo()).toEqual([]);
  });

  it("logs a customer's steps in one document, and the next customer's in another", async () => {
    await cloud.registerStepTiramoKwanta('banner', { origen: 'home' });
    await cloud.registerStepTiramoKwanta('simulate', { origen: 'loans' });
    const [log] = all('StepList');
    expect(log).toMatchObject({ origen: 'loans', banner: { origen: 'home' } });
    expect(Object.values(log['simulate'])).toEqual([expect.objectContaining({ origen: 'loans' })]);

    TestBed.inject(SessionEnd).ended.next();
    await cloud.registerStepTiramoKwanta('banner', { origen: 'home' });
    expect(all('StepList')).toHaveLength(2);
  });

  it('marks the simulation that the customer went on with, whatever was logged since', async () => {
    cloud.addTiramoKwantaServiceResponse({ plan: 'first' }, 'simulationResponses');
    cloud.addTiramoKwantaServiceResponse({ plan: 'second' }, 'simulationResponses');
    cloud.addTiramoKwantaServiceResponse({ name: 'Ana' }, 'userInformationResponses');
    await cloud.confirmSimulation('kwanta auto', { months: 12 }, 'simulationResponses');
    expect(all('simulationResponses')).toEqual([
      { plan: 'first' },
      { plan: 'second', confirmed: true, selected: { months: 12 } },
    ]);
    expect(all('userInformationResponses')).toEqual([{ name: 'Ana' }]);
  });

  it.each([undefined, 'read', 'update'])(
    "name a phone in its owner's record alone, though a call gets lost: %s",
    async (lost) => {
      vi.spyOn(TestBed.inject(PushService), 'describePhone').mockResolvedValue({ id: 'phone' } as never);
      vi.spyOn(console, 'warn').mockReturnValue();
      const phones = TestBed.inject(PhoneOwnerService);
      const [ana, martin] = ['1', '2'].map((documentNumber) => ({ documentType: 'C', documentNumber }));
      const name = (customer: Person) =>
        phones.register(customer, async () =>
          documents.update(`notificationTokens/${formatUserId(customer)}`, { tokenApp: [{ id: 'phone' }] }),
        );
      const register = (customer: Person) => phones.passTo(customer).then(() => name(customer));
      const named = () => all('notificationTokens').map(({ tokenApp }) => tokenApp.length);
      documents.set('notificationTokens/C-1', { currentTokenKelvo: { id: 'phone' } });

      await register(ana);
      lostCall = lost;
      await register(martin);
      expect(named()).toEqual([lost ? 1 : 0, 1]);
      lostCall = undefined;
      await register(martin);
      expect(named()).toEqual([0, 1]);
      expect(documents.find('notificationTokens/C-1')).toMatchObject({ currentTokenKelvo: { id: 'phone' } });
      await name(ana);
      expect(named()).toEqual([0, 1]);
      await register(ana);
      expect(named()).toEqual([1, 0]);
      await phones.takeFrom(ana);
      expect(named()).toEqual([0, 0]);
    },
  );
});
