import { Location } from '@angular/common';
import { inject } from '@angular/core';
import { type NavigationError, Router } from '@angular/router';
import { AuthService } from '@app/core/auth/auth-service';
import { needsNewStart } from '@app/core/environment/new-start';
import { NavCheckerService } from '@app/core/session/nav-checker-service';
import { AlertService } from '@app/shared/alert/alert-service';

const COOKIES_BLOCKED = {
  subHeader: 'Tu navegador tiene bloqueadas las cookies. Permítelas para esta página y vuelve a cargarla.',
  // No page opens without them.
  hideExit: true,
};

/**
 * A page says so when its code can't be fetched, or when it fails while it is first drawn: a tap that does nothing would
 * be tapped again and again.
 */
export async function offerAnotherTry({ url, error }: NavigationError): Promise<void> {
  console.error('A page could not be opened', error);
  const router = inject(Router);
  const history = inject(Location);
  const auth = inject(AuthService);
  const nav = inject(NavCheckerService);
  const alerts = inject(AlertService);
  const extras = router.currentNavigation()?.extras;

  // Without a first page this one is still there. It would lie over the question.
  const startPage = document.getElementById('start');
  if (startPage) startPage.style.zIndex = '-1';

  const failedAt = router.url;
  // Then the router is back at the page where the customer was.
  await Promise.resolve();
  const isBlocked = isStorageBlocked();
  const texts = isBlocked ? COOKIES_BLOCKED : undefined;
  const answer = await alerts.openErrorAlert(router.url, texts).catch(async (failure) => {
    // The question's own code may be gone as well. It would have led to a new start, which a start itself must not do.
    if (startPage || !(await needsNewStart(error))) throw failure;
    return true;
  });
  if (answer) {
    if (isBlocked || (await needsNewStart(error))) {
      history[extras?.replaceUrl ? 'replaceState' : 'go'](url, '', extras?.state);
      location.reload();
    } else void router.navigateByUrl(url, extras);
  } else if (nav.InLogin) {
    // Home was out of reach right after the sign-in. Nobody watches over a session on the login page.
    auth.signOut();
    // That page is gone if home had begun to take its place, or never came.
    if (failedAt !== router.url || startPage?.isConnected) location.reload();
  }
}

/** A browser that blocks cookies refuses the page its storage, too, until it is loaded anew. */
function isStorageBlocked(): boolean {
  try {
    return !sessionStorage;
  } catch {
    return true;
  }
}
