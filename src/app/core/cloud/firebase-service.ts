import { inject, Service } from '@angular/core';
import { StorageService } from '@app/core/session/storage-service';
import { type CloudData } from './cloud-backend';
import { CloudCollection } from './cloud-collection';
import { CloudStore } from './cloud-store';
import { ConfigDefaults, type MaintenanceModalConfig, type PlatformSwitch } from './config-defaults';
import { pickInterface } from './configured-texts';
import {
  readKelvoSettings,
  type KelvoConfig,
  type KelvoFaqItem,
  type KelvoInitiative,
  type KelvoSettings,
} from './kelvo-settings';

/** Fields of the start configuration, each kept on the device under its own name. */
const INIT_CONFIG_FIELDS = [
  'anniversaryMsg',
  'headerHome',
  'errorMessages',
  'InformationLinks',
  'menu',
  'blacklistSynerise',
  'synerise',
];

/** What the app reads from and writes to the bank's cloud documents. */
@Service()
export class FirebaseService {
  private readonly store = inject(CloudStore);
  private readonly storage = inject(StorageService);

  getFirebaseCollection<T = CloudData>(path: string): CloudCollection<T> {
    return new CloudCollection(this.store, { collection: path, where: [] });
  }

  getRowDocument<T>(collection: string, id: string): Promise<T | undefined> {
    return this.getFirebaseCollection<T>(collection).document(id);
  }

  /** Answers the new document's id. */
  addToFirebaseCollection(collection: string, record: CloudData): Promise<string> {
    return this.getFirebaseCollection(collection).add(record);
  }

  getData<T>(name: string): Promise<T | undefined> {
    return this.getRowDocument('appData', name);
  }

  /** Nothing when the document is missing or can't be read. */
  async getConfig<T>(name: string): Promise<T | undefined> {
    return this.getRowDocument<T>('config', name).catch(() => undefined);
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
      await this.storage.set('tiramokwanta', loanSwitches);
      for (const field of INIT_CONFIG_FIELDS) await this.storage.set(field, config[field]);
    } catch (failure) {
      console.error('The start configuration could not be read', failure);
    }
  }

  async getMaintenanceModalConfig(): Promise<MaintenanceModalConfig> {
    const config = await this.getData<MaintenanceModalConfig>('maintenanceModalConfig').catch(
      () => undefined,
    );
    return config ?? ConfigDefaults.MAINTENANCE_MODAL;
  }

  /** Keeps the emergency contacts on the device, where they can be read without a connection. */
  async getDataEmergency(): Promise<void> {
    try {
      const contacts = await this.getData('data-emergency');
      if (contacts) await this.storage.set('dataEmergency', contacts);
    } catch (failure) {
      console.error('The emergency contacts could not be read', failure);
    }
  }

  getDataSwitchCampaing(): Promise<PlatformSwitch | undefined> {
    return this.getData('switchCMS');
  }

  /** The dialog that the bank wrote for a message id, or null when it wrote none. */
  async getAlertMessageFromFirebase(id: string): Promise<CloudData | null> {
    const message = await this.getRowDocument<CloudData>('alertMessages', id);
    return message ? pickInterface(message) : null;
  }

  // ---- Authenticator

  async getKelvoConfig(): Promise<KelvoSettings> {
    const config = await this.getRowDocument<KelvoConfig>('config', 'kelvo');
    if (!config) throw new Error('The authenticator is not configured');
    return readKelvoSettings(config);
  }

  async getFaqKelvo(): Promise<KelvoFaqItem[]> {
    return (await this.getKelvoConfig()).faq;
  }

  async getUnrollKelvoAlert(): Promise<KelvoSettings['unrollAlert']> {
    return (await this.getKelvoConfig()).unrollAlert;
  }

  async getInitiativesKelvo(): Promise<KelvoSettings['initiatives']> {
    return (await this.getKelvoConfig()).initiatives;
  }

  async getInvalidKelvoConfiguration(): Promise<KelvoSettings['invalidKelvoConfiguration']> {
    return (await this.getKelvoConfig()).invalidKelvoConfiguration;
  }

  /** An initiative that the configuration lacks counts as switched off. */
  async getInitiativeKelvo(featureKey: string): Promise<KelvoInitiative | null> {
    const initiatives = await this.getInitiativesKelvo();
    return initiatives?.find((one) => one.featureKey === featureKey) ?? null;
  }
}
