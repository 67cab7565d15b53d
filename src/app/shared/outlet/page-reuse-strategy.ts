import { inject, Injectable, Injector } from '@angular/core';
import { type ActivatedRouteSnapshot, Router } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/common';

/** A page that is opened at its own address again, with another record, gives way to a new one. */
@Injectable()
export class PageReuseStrategy extends IonicRouteStrategy {
  /** The router needs this strategy before it is there itself. */
  private readonly injector = inject(Injector);

  override shouldReuseRoute(future: ActivatedRouteSnapshot, current: ActivatedRouteSnapshot): boolean {
    const isFrame = !!future.firstChild;
    const isReload = () =>
      this.injector.get(Router).currentNavigation()?.extras.onSameUrlNavigation === 'reload';
    return super.shouldReuseRoute(future, current) && (isFrame || !isReload());
  }
}
