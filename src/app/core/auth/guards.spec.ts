import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, type Routes } from '@angular/router';
import { UserService } from '@app/core/data/user-service';
import { AuthService } from './auth-service';
import { authGuard, navigationStateGuard, returnUrlGuard, visitGuard } from './guards';
import { Visits } from './visits';

function openRoutes(routes: Routes, providers: unknown[] = []): Router {
  TestBed.configureTestingModule({
    providers: [provideRouter([...routes, { path: '**', children: [] }]), providers],
  });
  return TestBed.inject(Router);
}

describe('the way into the signed-in area', () => {
  it.each([
    ['without a session', '/home/transfers', false, 200, '/login?returnUrl=%2Fhome%2Ftransfers'],
    ['to home, while the profile is out of reach', '/home', true, 500, '/home'],
    ['to a page behind home', '/home/transfers', true, 200, '/home/transfers'],
    ['to a page behind home, without a profile', '/home/transfers', true, 500, '/login'],
    ['to a page behind home, while the bank is silent', '/home/transfers', true, 0, '/home'],
    ['to a page behind home, when the bank has ended the session', '/home/transfers', true, 401, '/home'],
  ])('%s', async (_case, url, signedIn, status, end) => {
    const getUserInformation = async () => {
      if (status !== 200) throw { status };
    };
    const signOut = vi.fn();
    const router = openRoutes(
      [{ path: 'home', canActivate: [authGuard], children: [{ path: '**', children: [] }] }],
      [
        { provide: AuthService, useValue: { isAuthenticated: () => signedIn, signOut } },
        { provide: UserService, useValue: { getUserInformation } },
      ],
    );
    await router.navigateByUrl(url);
    await vi.waitFor(() => expect(router.url).toBe(end));
    expect(signOut).toHaveBeenCalledTimes(end === '/login' ? 1 : 0);
  });
});

it.each([
  ['/home/transfer', { state: { option: 'any' } }, '', '/home/transfer'],
  ['/home/transfer', { state: {} }, '', '/home/transfer'],
  ['/home/transfer', {}, '', '/home/transfers'],
  ['/home/voucher-transfer', {}, '', '/home/transfers'],
  ['/home/payments/loans', {}, '', '/home'],
  ['/home/payments/loans', {}, '/kelvo-auth?id=1', '/home/payments/loans'],
  ['/home?returnUrl=%2Fhome%2Foptions%3Ftab%3D1', { state: { from: 'login' } }, '', '/home/options?tab=1'],
  ['/home?returnUrl=%2Fhome', {}, '', '/home'],
  ['/home?returnUrl=%2Fhome%2Ftransfer', { state: { from: 'login' } }, '', '/home/transfers'],
])('%s, opened with %o after "%s", ends on %s', async (url, extras, before, end) => {
  const router = openRoutes([
    { path: 'home', pathMatch: 'full', canActivate: [returnUrlGuard], children: [] },
    { path: 'home/transfer', canActivate: [navigationStateGuard], children: [] },
    { path: 'home/voucher-transfer', canActivate: [navigationStateGuard], children: [] },
    { path: 'home/payments/loans', canActivate: [navigationStateGuard], children: [] },
  ]);
  await router.navigateByUrl(before);
  await router.navigateByUrl(url, extras);
  expect(router.url).toBe(end);
});

it.each([
  ['what was sent', '/home/pay', '', 'Ana', '/home/payments'],
  ['what was sent, after an approval on this phone', '/home/pay', '/kelvo-auth', 'Ana', '/home/pay'],
  ['the page before it', '/home/simulate', '', 'Ana', '/home/payments'],
  ['its receipt', '/home/receipt', '', 'Ana', '/home/receipt'],
  ['the receipt of another customer', '/home/receipt', '', 'Carmen', '/home'],
])('back to %s', async (_case, url, before, customer, end) => {
  sessionStorage.clear();
  const auth = { currentToken: { sessionHash: 'Ana' } };
  const page = (path: string) => ({
    path,
    canActivate: [navigationStateGuard],
    data: { menuEntry: '/home/payments' },
    children: [],
  });
  const router = openRoutes(
    [
      {
        path: 'home',
        canActivateChild: [visitGuard],
        children: [{ path: 'payments', children: [] }, page('simulate'), page('pay'), page('receipt')],
      },
    ],
    [{ provide: AuthService, useValue: auth }],
  );
  const visits = TestBed.inject(Visits);
  /** As the browser's history keeps them. */
  const entries: Record<string, object> = {};
  for (const path of ['simulate', 'pay', 'receipt']) {
    if (path === 'receipt') visits.spend(visits.current());
    await router.navigateByUrl(`/home/${path}`, { state: { amount: 1 } });
    entries[`/home/${path}`] = router.lastSuccessfulNavigation()!.extras.state!;
  }
  auth.currentToken.sessionHash = customer;
  await router.navigateByUrl(before);
  await router.navigateByUrl(url, { state: entries[url] });
  expect(router.url).toBe(end);
});
