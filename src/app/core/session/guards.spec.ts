import { TestBed } from '@angular/core/testing';
import type { ActivatedRouteSnapshot, RouterStateSnapshot } from '@angular/router';
import { UserService } from '@app/core/data/user-service';
import { AuthService } from './auth-service';
import { authGuard } from './guards';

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
