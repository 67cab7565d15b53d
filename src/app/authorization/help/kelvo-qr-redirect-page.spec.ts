import { DOCUMENT } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { AppConstants } from '@app/core/constants/app-constants';
import { Environment } from '@app/core/environment/environment';
import { KelvoQrRedirectPage } from './kelvo-qr-redirect-page';

const { APP_STORE_APP_URL, PLAY_STORE_APP_URL } = AppConstants;

afterEach(() => {
  Environment.APP_DEEP_LINK = '';
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['Android', '', 0, [PLAY_STORE_APP_URL]],
  ['iPhone', '', 0, [APP_STORE_APP_URL]],
  ['iPhone', 'zelmar://kelvo', 2999, ['zelmar://kelvo']],
  ['iPhone', 'zelmar://kelvo', 3000, ['zelmar://kelvo', APP_STORE_APP_URL]],
  ['Android', 'zelmar://kelvo', 1000, ['zelmar://kelvo', PLAY_STORE_APP_URL]],
])('%s with the deep link "%s" has opened after %i ms', (userAgent, deepLink, waited, expected) => {
  vi.useFakeTimers();
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent);
  Environment.APP_DEEP_LINK = deepLink;
  const opened: string[] = [];
  const location = {
    set href(url: string) {
      opened.push(url);
    },
  };
  TestBed.configureTestingModule({ providers: [{ provide: DOCUMENT, useValue: { location } }] });
  TestBed.runInInjectionContext(() => new KelvoQrRedirectPage());
  vi.advanceTimersByTime(waited);
  expect(opened).toEqual(expected);
});
