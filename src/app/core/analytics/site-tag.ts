import type { Router } from '@angular/router';
import { NavigationEnd } from '@angular/router';
import { filter } from 'rxjs';
import { Environment } from '@app/core/environment/environment';

declare global {
  interface Window {
    dataLayer?: unknown[];
    /** Google's global site tag. Defined only where the deployment has an account for it. */
    gtag?: (command: string, target: string, parameters?: object) => void;
  }
}

/** Reports every page to Google Analytics. */
export function startSiteTag(router: Router): void {
  const { GA4_ID } = Environment;
  if (!GA4_ID) return;

  const dataLayer = (window.dataLayer ??= []);
  window.gtag = function () {
    // The tag tells commands from other data by their being `arguments`.
    // eslint-disable-next-line prefer-rest-params
    dataLayer.push(arguments);
  };
  window.gtag('js', new Date() as never);

  router.events.pipe(filter((event) => event instanceof NavigationEnd)).subscribe(() =>
    window.gtag?.('config', GA4_ID, {
      debug_mode: true,
      page_location: withoutMatrixParameters(location.href),
    }),
  );

  const script = document.createElement('script');
  script.id = 'ga4';
  script.async = true;
  script.src = `https://www.googletagmanager.com/gtag/js?id=${GA4_ID}`;
  document.head.append(script);
}

/** Pages hand each other codes in matrix parameters, also inside a `returnUrl`: no outsider may see them. */
export function withoutMatrixParameters(url: string): string {
  return url.replace(/(;|%3B)[^/?#&]*/gi, '');
}
