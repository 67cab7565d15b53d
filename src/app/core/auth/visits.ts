import { inject, Service } from '@angular/core';
import { type ActivatedRouteSnapshot, NavigationSkipped, Router } from '@angular/router';
import { keepInSession, SPENT_ERRANDS_KEY } from '@app/core/session/session-keys';
import { AuthService } from './auth-service';

/**
 * By this, an entry of the browser's history names the record that its page was handed. A page that was handed none has
 * no visit: it is the same whenever it is shown. Only where something can be sent without one, the route's data say
 * `isErrand`.
 */
export interface Visit {
  id: string;
  /** The first visit of a row of pages, up to what the customer sends to the bank in the end. */
  errand: string;
  /** The history outlives a session, and the next customer may go back in it. */
  session?: string;
  /** The first page of the page's area. */
  menuEntry?: string;
}

/** Knows which visits have led to something that was sent to the bank: nothing leads back to them. */
@Service()
export class Visits {
  private readonly auth = inject(AuthService);
  private readonly router = inject(Router);

  constructor() {
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationSkipped) this.openAnew();
    });
  }

  /** The visit that is beginning, or else the one that the customer is on. */
  current(): Visit | undefined {
    const navigation = this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation();
    return navigation?.extras.state?.['visit'];
  }

  /** Marks what the page is handed, or takes it away when it was somebody else's. */
  begin({ data }: ActivatedRouteSnapshot): void {
    const { extras } = this.router.currentNavigation()!;
    const session = this.auth.currentToken?.sessionHash;
    const visit: Visit | undefined = extras.state?.['visit'];
    if (visit && visit.session === session) return;
    if (visit) extras.state = undefined;
    if (!extras.state && !data['isErrand']) return;
    const id = crypto.randomUUID();
    const menuEntry: string | undefined = data['menuEntry'];
    const before: Visit | undefined = this.router.lastSuccessfulNavigation()?.extras.state?.['visit'];
    const goesOn = before?.menuEntry && before.menuEntry === menuEntry && !this.isSpent(before);
    const errand = goesOn ? before.errand : id;
    extras.state = { ...extras.state, visit: { id, errand, session, menuEntry } satisfies Visit };
  }

  spend(visit: Visit | undefined): void {
    if (!visit || this.isSpent(visit)) return;
    keepInSession(SPENT_ERRANDS_KEY, JSON.stringify([...this.spentErrands(), visit.errand]));
  }

  isSpent({ errand }: Visit): boolean {
    return this.spentErrands().includes(errand);
  }

  /** The router stays at the address where it is, though one receipt may follow another. */
  private openAnew(): void {
    const { extractedUrl, extras } = this.router.currentNavigation()!;
    if (extras.state)
      void this.router.navigateByUrl(extractedUrl, { ...extras, onSameUrlNavigation: 'reload' });
  }

  private spentErrands(): string[] {
    return JSON.parse(sessionStorage.getItem(SPENT_ERRANDS_KEY) ?? '[]');
  }
}
