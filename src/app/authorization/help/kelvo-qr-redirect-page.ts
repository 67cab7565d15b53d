import { DOCUMENT } from '@angular/common';
import { Component, inject } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { Environment } from '@app/core/environment/environment';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';

/** Sends a phone's browser on to the app, or to its page in the store. */
@Component({
  selector: 'app-kelvo-qr-redirect',
  imports: [ZelmarLoaderComponent],
  template: `
    <app-zelmar-loader size="big" />
    <h1 class="type-heading">Redireccionando...</h1>
  `,
  styles: `
    :host {
      display: grid;
      place-content: center;
    }
  `,
})
export class KelvoQrRedirectPage {
  constructor() {
    const { location } = inject(DOCUMENT);
    const [store, patience] = /iphone/i.test(navigator.userAgent)
      ? [AppConstants.APP_STORE_APP_URL, 3000]
      : [AppConstants.PLAY_STORE_APP_URL, 1000];
    const openStore = () => (location.href = store);
    if (!Environment.APP_DEEP_LINK) openStore();
    else {
      // Where the app opens, this page sleeps.
      setTimeout(openStore, patience);
      location.href = Environment.APP_DEEP_LINK;
    }
  }
}
