import { NavigationEnd, NavigationStart, type Router } from '@angular/router';
import { Environment } from '@app/core/environment/environment';
import { withoutMatrixParameters } from './site-tag';

/**
 * Lets FullStory record how the app is used. Only production counts: elsewhere it would record developers. It keeps the
 * address of every page, and so it rests on those that have a code in theirs.
 */
export async function startSessionRecording(router: Router): Promise<void> {
  const { ENV, SESSION_RECORDING_ID: orgId } = Environment;
  if (!orgId || ENV !== 'production') return;

  const { FullStory, init } = await import('@fullstory/browser');
  init({ orgId });
  if (hasCode(location.href)) FullStory('shutdown');
  router.events.subscribe((event) => {
    if (event instanceof NavigationStart && hasCode(event.url)) FullStory('shutdown');
    if (event instanceof NavigationEnd && !hasCode(event.urlAfterRedirects)) FullStory('restart');
  });
}

function hasCode(url: string): boolean {
  return url !== withoutMatrixParameters(url);
}
