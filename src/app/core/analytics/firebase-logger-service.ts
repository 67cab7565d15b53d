import { inject, Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { CloudStore } from '@app/core/cloud/cloud-store';
import { UserService } from '@app/core/data/user-service';
import { APP_VERSION } from '@app/core/environment/app-version';
import { isNative } from '@app/core/phone/platform';

/** The shell's own plugin that hands events to the phone's analytics. */
const NativeAnalytics = registerPlugin<{
  logEvent(options: { name: string; parameters: object }): Promise<void>;
}>('NativeAnalytics');

/** Logs events to the cloud project. Nobody waits for them, and a lost one leaves a line in the console. */
@Service()
export class FirebaseLoggerService {
  private readonly cloud = inject(CloudStore);
  private readonly users = inject(UserService);

  async logEvent(name: string, parameters: object = {}): Promise<void> {
    const user = this.users.userInformation()?.userId;
    const all = { ...parameters, ...(user && { user }), origin: isNative() ? 'app-pwa' : 'web-pwa' };
    try {
      if (isNative()) await NativeAnalytics.logEvent({ name, parameters: all });
      else await this.cloud.call((cloud) => cloud.logEvent(name, { ...all, app_version: APP_VERSION }));
    } catch (failure) {
      console.error('FirebaseLogger Error:', failure);
    }
  }
}
