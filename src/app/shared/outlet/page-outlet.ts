import { Component, type EnvironmentInjector, forwardRef, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Visits } from '@app/core/auth/visits';
import { notePresence } from '@app/core/utils/presence';

type Page = NonNullable<IonRouterOutlet['activatedView']>;

/**
 * Ionic finds a kept page by its address alone, whatever record it shows. Here a page that was handed a record comes back
 * for its own visit, for whoever hands over nothing, and by the app's way back. Going forward makes a new one.
 */
@Component({
  selector: 'ion-router-outlet',
  providers: [{ provide: IonRouterOutlet, useExisting: forwardRef(() => PageOutlet) }],
  host: { '(stackDidChange)': 'show($event.enteringView.element)' },
  template: '<ng-container #outletContent><ng-content /></ng-container>',
})
export class PageOutlet extends IonRouterOutlet {
  private readonly angularRouter = inject(Router);
  private readonly navigation = inject(NavController);
  private readonly visits = inject(Visits);

  /** By visit. While such a page is not shown, a query in its address keeps Ionic from finding it. */
  private readonly pages = new Map<string, Page>();

  /** A swipe has uncovered the page below already. When a guard leads elsewhere, Ionic leaves that page out of sight. */
  protected show({ classList }: HTMLElement): void {
    classList.add('ion-page');
    classList.remove('ion-page-hidden', 'ion-page-invisible');
  }

  override activateWith(route: ActivatedRoute, injector: EnvironmentInjector | null): void {
    // What frames other pages was handed nothing itself.
    const visit = route.snapshot.firstChild ? undefined : this.visits.current()?.id;
    const address = this.angularRouter.createUrlTree(['.'], { relativeTo: route }).toString();
    let kept = visit ? this.pages.get(visit) : undefined;
    if (!visit || this.isReturning())
      kept ??= [...this.pages.values()].findLast(({ url }) => url.startsWith(`${address}?`));
    if (kept) kept.url = address;
    this.keepPageThatIsLeft();

    super.activateWith(route, injector);
    const page = this.activatedView!;
    notePresence(routeOf(page), true);
    if (!visit || this.pages.has(visit)) return;
    this.pages.set(visit, page);
    page.ref.onDestroy(() => this.pages.delete(visit));
  }

  override deactivate(): void {
    const page = this.activatedView;
    super.deactivate();
    if (!page) return;
    notePresence(routeOf(page), false);
    const [visit] = [...this.pages].find(([, kept]) => kept === page) ?? [];
    if (!visit) return;
    page.url += `?${visit}`;
    // Ionic's own way back, a swipe, would hand over nothing.
    page.savedExtras!.state = this.angularRouter.lastSuccessfulNavigation()?.extras.state;
  }

  /**
   * Ionic takes the browser's ways for replacements, as the router marks them so, and guesses their direction wrong after a
   * few: either would drop pages to which the customer may return. But whoever goes back out of the signed-in area leaves
   * nothing of it in the document.
   */
  private keepPageThatIsLeft(): void {
    const navigation = this.angularRouter.currentNavigation();
    if (!this.parentOutlet || navigation?.trigger !== 'popstate') return;
    navigation.extras.replaceUrl = false;
    this.navigation['guessDirection'] = 'forward';
  }

  /** By the app's own `navigateBack`: the browser's way back names the visit. */
  private isReturning(): boolean {
    return (
      this.angularRouter.currentNavigation()?.trigger === 'imperative' &&
      this.navigation['direction'] === 'back'
    );
  }
}

/** Each page has one of its own, which its parts get, too. */
function routeOf({ ref }: Page): ActivatedRoute {
  return ref.injector.get(ActivatedRoute);
}
