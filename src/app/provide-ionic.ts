import { type EnvironmentProviders, makeEnvironmentProviders, provideAppInitializer } from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';
import { isNative } from '@app/core/phone/platform';

/**
 * What Ionic's own `provideIonicAngular` does, without its modals and popovers: they are a tenth of what a customer
 * would wait for before the login page. `shared/modal` loads them with the first one that opens.
 */
export function provideIonic(): EnvironmentProviders {
  const config = {
    mode: 'ios',
    useSetInputAPI: true,
    animated: false,
    // Browsers have a swipe of their own: with both, one swipe went two pages back.
    swipeBackEnabled: isNative(),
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

/**
 * From now on pages and dialogs slide in, if the customer likes motion. Ionic would fetch the slide with the first page
 * that needs it, and without a connection leave that page unfinished for good.
 */
export async function startSliding(): Promise<void> {
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const { iosTransitionAnimation } = await import('./page-slide');
  const { Ionic } = window as unknown as { Ionic: { config: Map<string, unknown> } };
  Ionic.config.set('navAnimation', iosTransitionAnimation);
  Ionic.config.set('animated', true);
}
