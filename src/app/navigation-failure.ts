import { inject } from '@angular/core';
import { type NavigationError, Router } from '@angular/router';
import { AlertService } from '@app/shared/alert/alert-service';

/** A page whose code can't be fetched says so: a tap that does nothing would be tapped again and again. */
export function offerAnotherTry({ url }: NavigationError): void {
  const router = inject(Router);
  const extras = router.currentNavigation()?.extras;
  void inject(AlertService)
    .openErrorAlert(router.url)
    .then((again) => again && router.navigateByUrl(url, extras));
}
