import { PlatformLocation } from '@angular/common';
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  type ApplicationConfig,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import {
  provideRouter,
  RouteReuseStrategy,
  TitleStrategy,
  withComponentInputBinding,
  withNavigationErrorHandler,
} from '@angular/router';
import { provideServiceWorker } from '@angular/service-worker';
import { authInterceptor } from '@app/core/auth/auth-interceptor';
import { Environment } from '@app/core/environment/environment';
import { encryptBodyInterceptor } from '@app/core/http/encrypt-body-interceptor';
import { errorInterceptor } from '@app/core/http/error-interceptor';
import { firstAnswerInterceptor } from '@app/core/http/first-answer-interceptor';
import { headerInterceptor } from '@app/core/http/header-interceptor';
import { pinnedInterceptor } from '@app/core/http/pinned-interceptor';
import { RemoteConfigService } from '@app/core/http/remote-config-service';
import { isNative } from '@app/core/phone/platform';
import { claimTab } from '@app/core/session/claim-tab';
import { SessionHistory } from '@app/core/session/session-history';
import { PageReuseStrategy } from '@app/shared/outlet/page-reuse-strategy';
import { routes } from './app.routes';
import { offerAnotherTry } from './navigation-failure';
import { PageTitleStrategy } from './page-title-strategy';
import { provideIonic } from './provide-ionic';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideHttpClient(
      withInterceptors([
        headerInterceptor,
        encryptBodyInterceptor,
        authInterceptor,
        errorInterceptor,
        firstAnswerInterceptor,
        pinnedInterceptor,
      ]),
    ),
    provideAppInitializer(claimTab),
    provideAppInitializer(() => inject(RemoteConfigService).prepareEnvironment()),
    provideIonic(),
    { provide: PlatformLocation, useClass: SessionHistory },
    { provide: RouteReuseStrategy, useClass: PageReuseStrategy },
    { provide: TitleStrategy, useExisting: PageTitleStrategy },
    provideRouter(routes, withComponentInputBinding(), withNavigationErrorHandler(offerAnotherTry)),
    provideServiceWorker('service-worker.js', {
      enabled: ['production', 'qa'].includes(Environment.ENV) && !isNative(),
      // It fetches the whole app at once. Before that, customers sign in and see their money.
      registrationStrategy: 'registerWithDelay:30000',
    }),
  ],
};
