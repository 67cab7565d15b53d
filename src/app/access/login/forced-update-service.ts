import { inject, Service } from '@angular/core';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { getAppVersion, openAppStore } from '@app/core/phone/app-store';
import { isNativePlatform } from '@app/core/phone/platform';
import { APP_UPDATE_REQUIRED_MODAL } from '@app/shared/modal/messages/login-messages';
import { ModalService } from '@app/shared/modal/modal-service';

export interface UpdateAppConfig {
  isActive: boolean;
  androidForceUpdateVersion: string;
  iosForceUpdateVersion: string;
  /** How many minor versions older than the forced one an app may still be. */
  backwardVersionMaxAllowed: number | string;
  forceMessageTitle?: string;
  forceUpdateMessage?: string;
  isActiveSuggested: boolean;
  androidSuggestedUpdateVersion: string;
  iosSuggestedUpdateVersion: string;
}

/** Keeps a phone's app from being used while it is older than the bank allows. */
@Service()
export class ForcedUpdateService {
  private readonly cloud = inject(FirebaseService);
  private readonly modals = inject(ModalService);

  /** Resolves once the app may be used: at once, or when a repeated look finds it new enough. */
  async forceUpdateAlert(): Promise<void> {
    let config = await this.findRequiredUpdate();
    while (config) {
      const { title, message } = APP_UPDATE_REQUIRED_MODAL;
      const answer = await this.modals.open(
        {
          ...APP_UPDATE_REQUIRED_MODAL,
          title: config.forceMessageTitle || title,
          message: config.forceUpdateMessage || message,
          icon: 'i-update-app',
          showCloseButton: false,
        },
        { backdropDismiss: false },
      );
      // The page was left before the dialog could open.
      if (!answer) return;
      void openAppStore();
      config = await this.findRequiredUpdate(config);
    }
  }

  /** Whether there is a newer app, which the customer may do without. Rejects when that can't be found out. */
  async isActualVersionOutdatedAndSuggested(): Promise<boolean> {
    const [config, installed] = await Promise.all([this.readConfig(), getAppVersion()]);
    return !!config?.isActiveSuggested && isOlder(installed, getSuggestedUpdateVersion(config));
  }

  /** What can't be understood requires no update, nor what can't be read, unless the last look has found one. */
  private async findRequiredUpdate(last?: UpdateAppConfig): Promise<UpdateAppConfig | undefined> {
    try {
      const [config, installed] = await Promise.all([this.readConfig().catch(() => last), getAppVersion()]);
      return config?.isActive && isOlder(installed, getForceUpdateVersion(config)) ? config : undefined;
    } catch {
      return undefined;
    }
  }

  private readConfig(): Promise<UpdateAppConfig | undefined> {
    return this.cloud.getData('updateApp');
  }
}

function getForceUpdateVersion(config: UpdateAppConfig): string {
  const { androidForceUpdateVersion, iosForceUpdateVersion, backwardVersionMaxAllowed } = config;
  const version = isNativePlatform('ios') ? iosForceUpdateVersion : androidForceUpdateVersion;
  return calculateAppVersionBreakpoint(version, Number(backwardVersionMaxAllowed));
}

function getSuggestedUpdateVersion(config: UpdateAppConfig): string {
  return isNativePlatform('ios') ? config.iosSuggestedUpdateVersion : config.androidSuggestedUpdateVersion;
}

/** Goes back by minor versions, of which ten make a major one. */
export function calculateAppVersionBreakpoint(version: string, allowed: number): string {
  if (allowed === 0) return version;
  const [major, minor, ...patch] = version.split('.').slice(0, 3).map(Number);
  const borrowed = Math.max(0, Math.ceil((allowed - minor) / 10));
  return [major - borrowed, minor - allowed + 10 * borrowed, ...patch].join('.');
}

/** Never true of what is no dotted number. */
export function isOlder(installed: string, minimum: string): boolean {
  if (![installed, minimum].every((version) => /^\d+(\.\d+)*$/.test(version))) return false;
  const parts = installed.split('.').map(Number);
  const required = minimum.split('.').map(Number);
  const length = Math.max(parts.length, required.length);
  const differences = Array.from({ length }, (_, i) => (parts[i] ?? 0) - (required[i] ?? 0));
  return (differences.find((difference) => difference !== 0) ?? 0) < 0;
}
