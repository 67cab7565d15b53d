import { TestBed } from '@angular/core/testing';
import {
  provideRouter,
  Router,
  type ActivatedRouteSnapshot,
  type RouterStateSnapshot,
} from '@angular/router';
import { UserService } from '@app/core/data/user-service';
import { AuthService } from './auth-service';
import { authGuard, navigationStateGuard } from './guards';

describe('the way into the signed-in area', () => {
  it.each([
    ['without a session', '/home/transfers', false, true, '/login?returnUrl=%2Fhome%2Ftransfers'],
    ['to home, while the profile is out of reach', '/home', true, false, true],
    ['to a page behind home', '/home/transfers', true, true, true],
    ['to a page behind home, without a profile', '/home/transfers', true, false, '/login?returnUrl=%2Fhome'],
  ])('%s', async (_case, url, signedIn, profileKnown, expected) => {
    const signOut = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        { provide: AuthService, useValue: { isAuthenticated: () => signedIn, signOut } },
        {
          provide: UserService,
          useValue: { getUserInformation: () => (profileKnown ? Promise.resolve({}) : Promise.reject()) },
        },
      ],
    });
    const answer = await TestBed.runInInjectionContext(() =>
      authGuard({} as ActivatedRouteSnapshot, { url } as RouterStateSnapshot),
    );
    expect(answer === true || String((answer as { redirectTo: unknown }).redirectTo)).toBe(expected);
    expect(signOut).toHaveBeenCalledTimes(expected === '/login?returnUrl=%2Fhome' ? 1 : 0);
  });
});

it.each([
  ['/home/transfer', { state: { option: 'any' } }, '', '/home/transfer'],
  ['/home/transfer', { state: {} }, '', '/home/transfer'],
  ['/home/transfer', {}, '', '/home/transfers'],
  ['/home/voucher-transfer', {}, '', '/home/transfers'],
  ['/home/payments/loans', {}, '', '/home'],
  ['/home/payments/loans', {}, '/kelvo-auth?id=1', '/home/payments/loans'],
])('%s, opened with %o after "%s", ends on %s', async (url, extras, before, end) => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'home/transfer', canActivate: [navigationStateGuard], children: [] },
        { path: 'home/voucher-transfer', canActivate: [navigationStateGuard], children: [] },
        { path: 'home/payments/loans', canActivate: [navigationStateGuard], children: [] },
        { path: '**', children: [] },
      ]),
    ],
  });
  const router = TestBed.inject(Router);
  await router.navigateByUrl(before);
  await router.navigateByUrl(url, extras);
  expect(router.url).toBe(end);
});
