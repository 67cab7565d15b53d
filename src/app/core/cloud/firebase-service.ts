import { inject, Service } from '@angular/core';
import { StorageService } from '@app/core/phone/storage-service';
import { formatUserId, type Person } from '@app/core/session/person';
import { onSessionEnd } from '@app/core/session/session-end';
import { fieldsLike } from '@app/core/utils/shapes';
import { SERVER_TIME, type CloudData } from './cloud-backend';
import { CloudCollection } from './cloud-collection';
import { CloudStore, SHORT_LIMIT_MS } from './cloud-store';
import { ConfigDefaults, type MaintenanceModalConfig, type PlatformSwitch } from './config-defaults';
import { ConfiguredDialogs, pickInterface } from './configured-texts';
import type { EmergencyContacts } from './emergency-contacts';
import {
  readKelvoSettings,
  type KelvoConfig,
  type KelvoFaqItem,
  type KelvoInitiative,
  type KelvoSettings,
} from './kelvo-settings';
import type { NotificationTokenDoc, PushDeviceRecord } from './push-records';
import { readStartConfiguration } from './start-configuration';

const REMOTE_CONFIG_KEY = 'CONFIG';

/** What the app reads from and writes to the bank's cloud documents. */
@Service()
export class FirebaseService {
  private readonly store = inject(CloudStore);
  private readonly storage = inject(StorageService);

  /** Ids of the log documents that later entries belong to, as soon as they are written. */
  private stepLog?: Promise<string | undefined>;
  private readonly lastAnswers = new Map<string, Promise<string | undefined>>();

  constructor() {
    onSessionEnd(() => {
      this.stepLog = undefined;
      this.lastAnswers.clear();
    });
  }

  getFirebaseCollection<T = CloudData>(path: string): CloudCollection<T> {
    return new CloudCollection(this.store, { collection: path, where: [] });
  }

  /** Answers the new document's id. */
  addToFirebaseCollection(collection: string, record: CloudData): Promise<string> {
    return this.getFirebaseCollection(collection).add(record);
  }

  /** A setting that the app can do without: nobody waits long for it. */
  getData<T>(name: string): Promise<T | undefined> {
    return this.getFirebaseCollection<T>('appData').document(name, SHORT_LIMIT_MS);
  }

  /** What a page needs to show the right things. Nothing when the document is missing or can't be read. */
  async getConfig<T>(name: string): Promise<T | undefined> {
    return this.getFirebaseCollection<T>('config')
      .document(name)
      .catch(() => undefined);
  }

  // ---- Configuration

  /** Refreshes the start configuration that the device keeps. What can't be read stays as it was. */
  async queryInitConfig(): Promise<void> {
    try {
      const [config, loanSwitches] = await Promise.all([
        this.getData<CloudData>('initConfig'),
        this.getData('loansOnOff'),
      ]);
      if (!config) throw new Error('There is no start configuration');
      await this.storage.set('tiramokwanta', fieldsLike(loanSwitches, {}));
      for (const [field, value] of Object.entries(readStartConfiguration(config))) {
        await this.storage.set(field, value);
      }
      for (const id of ConfiguredDialogs) void this.keepAlertMessage(id);
    } catch (failure) {
      console.error('The start configuration could not be read', failure);
    }
  }

  async getMaintenanceModalConfig(): Promise<MaintenanceModalConfig> {
    const config = await this.getData<MaintenanceModalConfig>('maintenanceModalConfig').catch(
      () => undefined,
    );
    return { ...ConfigDefaults.MAINTENANCE_MODAL, ...config };
  }

  /** Where the bank wants its campaigns shown. */
  async getDataSwitchCampaing(): Promise<PlatformSwitch> {
    const config = await this.getData<PlatformSwitch>('switchCMS').catch(() => undefined);
    return { ...ConfigDefaults.CAMPAIGNS, ...config };
  }

  /** What the bank configures outside the documents. */
  async initializeRemoteConfig(): Promise<CloudData> {
    const text = await this.store.call((cloud) => cloud.readRemoteConfig(REMOTE_CONFIG_KEY));
    return JSON.parse(text || '{}');
  }

  /** From the device; from the cloud where it has none yet. */
  async getEmergencyContacts(): Promise<Partial<EmergencyContacts>> {
    const read = () => this.storage.get<EmergencyContacts>('dataEmergency');
    if (!(await read())) await this.getDataEmergency();
    return (await read()) ?? {};
  }

  /** Keeps the emergency contacts on the device, where they can be read without a connection. */
  async getDataEmergency(): Promise<void> {
    try {
      const contacts = fieldsLike<string>(await this.getData('data-emergency'), '');
      if (Object.keys(contacts).length) await this.storage.set('dataEmergency', contacts);
    } catch (failure) {
      console.error('The emergency contacts could not be read', failure);
    }
  }

  /** The dialog that the bank wrote for a message id, or null when it wrote none. */
  async getAlertMessageFromFirebase(id: string): Promise<CloudData | null> {
    const message = await this.getFirebaseCollection('alertMessages').document(id, SHORT_LIMIT_MS);
    return message ? pickInterface(message) : null;
  }

  private async keepAlertMessage(id: string): Promise<void> {
    try {
      await this.storage.set(id, await this.getAlertMessageFromFirebase(id));
    } catch {
      // The last one stays.
    }
  }

  // ---- Authenticator

  async getKelvoConfig(limit?: number): Promise<KelvoSettings> {
    const config = await this.getFirebaseCollection<KelvoConfig>('config').document('kelvo', limit);
    if (!config) throw new Error('The authenticator is not configured');
    return readKelvoSettings(config);
  }

  async getFaqKelvo(): Promise<KelvoFaqItem[]> {
    const { faq } = await this.getKelvoConfig();
    if (!faq) throw new Error('The authenticator has no questions');
    return faq;
  }

  async getUnrollKelvoAlert(): Promise<KelvoSettings['unrollAlert']> {
    return (await this.getKelvoConfig()).unrollAlert;
  }

  async getInitiativesKelvo(): Promise<KelvoSettings['initiatives']> {
    return (await this.getKelvoConfig()).initiatives;
  }

  async getInvalidKelvoConfiguration(): Promise<KelvoSettings['invalidKelvoConfiguration']> {
    return (await this.getKelvoConfig(SHORT_LIMIT_MS)).invalidKelvoConfiguration;
  }

  /** An initiative that the configuration lacks counts as switched off. */
  async getInitiativeKelvo(featureKey: string): Promise<KelvoInitiative | null> {
    const initiatives = await this.getInitiativesKelvo();
    return initiatives?.find((one) => one.featureKey === featureKey) ?? null;
  }

  /** The phone on which the customer approves transactions, or null when there is none. */
  async getCurrentTokenKelvo(person: Person): Promise<PushDeviceRecord | null> {
    return (await this.getNotificationsToken(person))?.currentTokenKelvo ?? null;
  }

  async deleteCurrentTokenKelvo(person: Person): Promise<void> {
    if (!(await this.getNotificationsToken(person))) return;
    await this.getFirebaseCollection('notificationTokens').update(formatUserId(person), {
      currentTokenKelvo: null,
      updatedAt: SERVER_TIME,
    });
  }

  // ---- Push messages

  /** The devices that get the customer's messages. */
  getNotificationsToken(person: Person): Promise<NotificationTokenDoc | undefined> {
    const devices = this.getFirebaseCollection<NotificationTokenDoc>('notificationTokens');
    return devices.document(formatUserId(person));
  }

  /** Whether a sign-in tells the push vendor who the customer is. */
  async getOnOffAcoustic(): Promise<boolean> {
    const config = await this.getFirebaseCollection('config').document('acoustic', SHORT_LIMIT_MS);
    return !!config?.['isEnabledEI'];
  }

  // ---- Cash loans

  /** What the bank switched on or off for this customer alone. */
  getUsersTiramoKwanta<T>(personKey: string): Promise<T | undefined> {
    return this.getFirebaseCollection<T>('tiramoKwantaUsersOnOffV2').document(personKey);
  }

  /** Adds a step to the log that follows the customer through the loan pages. Nobody waits for it: it never fails. */
  async registerStepTiramoKwanta(step: string, data: CloudData): Promise<void> {
    const entry = { ...data, createdAt: SERVER_TIME };
    if (!this.stepLog) {
      this.stepLog = quietly(this.addToFirebaseCollection('StepList', { ...data, [step]: entry }));
      return;
    }
    const origin = data['origen'] && { origen: data['origen'] };
    await this.addToLog('StepList', this.stepLog, { [`${step}.${Date.now()}`]: entry, ...origin });
  }

  /** Logs what a loan service answered. Nobody waits for it, and it never fails. */
  addTiramoKwantaServiceResponse(answer: CloudData, collection: string): void {
    this.lastAnswers.set(collection, quietly(this.addToFirebaseCollection(collection, answer)));
  }

  /** Marks the last answer logged in the collection as the one that the customer went on with. */
  async confirmSimulation(product: string, selected: unknown, collection: string): Promise<void> {
    const answer = this.lastAnswers.get(collection);
    void this.addToLog(collection, answer, { confirmed: true, selected });
    await this.registerStepTiramoKwanta(`confirmed ${product}`, { simReference: await answer });
  }

  private async addToLog(
    collection: string,
    document: Promise<string | undefined> | undefined,
    changes: CloudData,
  ): Promise<void> {
    const id = await document;
    if (id) await quietly(this.getFirebaseCollection(collection).update(id, changes));
  }
}

/** For writes that nobody waits for. */
function quietly<T>(write: Promise<T>): Promise<T | undefined> {
  return write.catch((failure) => {
    console.warn('The cloud did not take a record', failure);
    return undefined;
  });
}
