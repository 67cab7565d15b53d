import { DOCUMENT } from '@angular/common';
import { Component, inject } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';

/** Sends a phone's browser on to the app in its store. */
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
    const { APP_STORE_APP_URL, PLAY_STORE_APP_URL } = AppConstants;
    inject(DOCUMENT).location.href = /iphone/i.test(navigator.userAgent)
      ? APP_STORE_APP_URL
      : PLAY_STORE_APP_URL;
  }
}
