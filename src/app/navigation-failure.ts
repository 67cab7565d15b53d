import { inject } from '@angular/core';
import { type NavigationError, Router } from '@angular/router';
import { AuthService } from '@app/core/session/auth-service';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { AlertService } from '@app/shared/alert/alert-service';

/** A page whose code can't be fetched says so: a tap that does nothing would be tapped again and again. */
export function offerAnotherTry({ url }: NavigationError): void {
  const router = inject(Router);
  const auth = inject(AuthService);
  const nav = inject(NavCheckerService);
  const extras = router.currentNavigation()?.extras;
  void inject(AlertService)
    .openErrorAlert(router.url)
    .then((again) => {
      if (again) void router.navigateByUrl(url, extras);
      // Home was out of reach right after the sign-in. Nobody watches over a session on the login page.
      else if (nav.InLogin) auth.signOut();
    });
}
