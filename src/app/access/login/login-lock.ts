import { isPlatform } from '@ionic/core/components';
import type { MaintenanceModalConfig } from '@app/core/cloud/config-defaults';
import { AppConstants } from '@app/core/constants/app-constants';
import type { ModalOptions } from '@app/shared/modal/modal-options';

const { LOGIN_ERROR_COUNT_KEY, LOGIN_LOCKED_UNTIL_KEY } = AppConstants;

/** The bank can close the sign-in from outside: to everybody, or for a while wherever it fails too often. */
export class LoginLock {
  private config?: MaintenanceModalConfig;

  configure(config: MaintenanceModalConfig): void {
    this.config = config;
    if (!config.active) localStorage.setItem(LOGIN_ERROR_COUNT_KEY, '0');
  }

  isClosed(): boolean {
    return this.checkIfUserIsLocked() || !!this.configFor('on-submit');
  }

  /** Answers whether this failure was one too many. */
  countFailure(): boolean {
    const config = this.configFor('on-error');
    if (!config) return false;
    const count = Number(localStorage.getItem(LOGIN_ERROR_COUNT_KEY));
    const closes = count >= config.errorCountLimit;
    localStorage.setItem(LOGIN_ERROR_COUNT_KEY, String(closes ? 0 : count + 1));
    if (closes) {
      const end = Date.now() + config.blockDurationSeconds * 1000;
      localStorage.setItem(LOGIN_LOCKED_UNTIL_KEY, String(end));
    }
    return closes;
  }

  get message(): ModalOptions {
    return {
      title: 'Lo sentimos',
      message: this.config?.subtitle,
      primaryButtonText: 'Aceptar',
      icon: 'i-sad-face',
    };
  }

  /** No longer than the bank wants it: the device's clock may have been set back meanwhile. */
  private checkIfUserIsLocked(): boolean {
    const left = Number(localStorage.getItem(LOGIN_LOCKED_UNTIL_KEY)) - Date.now();
    return left >= 0 && left <= (this.config?.blockDurationSeconds ?? Infinity) * 1000;
  }

  private configFor(mode: MaintenanceModalConfig['mode']): MaintenanceModalConfig | undefined {
    const { config } = this;
    const here = isPlatform('desktop') ? config?.platformDesktop : config?.platformMobile;
    return here && config?.active && config.mode === mode ? config : undefined;
  }
}
