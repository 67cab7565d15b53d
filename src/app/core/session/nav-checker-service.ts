import { inject, Service } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';

/** Where the customer is and came from. Data services decide by it whether an answer may be used again. */
@Service()
export class NavCheckerService {
  private readonly router = inject(Router);

  get InHome(): boolean {
    return pathOf(this.router.url) === '/home';
  }

  get InLogin(): boolean {
    return isLogin(this.router.url);
  }

  get InHomeFromLogin(): boolean {
    const previous = this.router.lastSuccessfulNavigation()?.previousNavigation?.finalUrl;
    return this.InHome && !!previous && isLogin(previous);
  }
}

function isLogin(url: string | UrlTree): boolean {
  return ['/', '/login'].includes(pathOf(url));
}

function pathOf(url: string | UrlTree): string {
  return String(url).split(/[?#;]/)[0];
}
