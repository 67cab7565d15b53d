import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';

/** Where the customer is. Data services decide by it whether an answer may be used again. */
@Service()
export class NavCheckerService {
  private readonly router = inject(Router);

  get InHome(): boolean {
    return this.path === '/home';
  }

  get InLogin(): boolean {
    return ['/', '/login'].includes(this.path);
  }

  private get path(): string {
    return this.router.url.split(/[?#;]/)[0];
  }
}
