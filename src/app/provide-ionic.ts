import { type EnvironmentProviders, makeEnvironmentProviders, provideAppInitializer } from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';

/**
 * What Ionic's own `provideIonicAngular` does, without its modals and popovers: they are a tenth of what a customer
 * would wait for before the login page. `shared/modal` loads them with the first one that opens.
 */
export function provideIonic(): EnvironmentProviders {
  const config = {
    mode: 'ios',
    useSetInputAPI: true,
    animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
  } as const;
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: config },
    provideAppInitializer(() => {
      document.documentElement.classList.add('ion-ce');
      initialize(config);
    }),
    provideComponentInputBinding(),
    AngularDelegate,
  ]);
}
