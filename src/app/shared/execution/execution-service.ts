import { inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { filter, firstValueFrom } from 'rxjs';
import { AuthService } from '@app/core/auth/auth-service';
import { type Visit, Visits } from '@app/core/auth/visits';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { ObserverService } from '@app/core/data/observer-service';
import { appInForeground } from '@app/core/phone/app-lifecycle';
import { isNative } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import { onSessionEnd } from '@app/core/session/session-end';
import { until } from '@app/core/utils/waiting';
import { ModalService } from '@app/shared/modal/modal-service';
import { type Doubt, type DoubtName, doubts } from './doubts';

/** Makes one call of several in a row. Each has a minute of its own. */
export type Ask = <Answer>(call: () => Promise<Answer>) => Promise<Answer>;

/** Something that the bank must do once, or not at all. */
export interface Operation<Answer> {
  /**
   * What customers are told when the outcome is unknown: at once, after a reload, or at their next sign-in. With `null`,
   * `lost` takes care of them.
   */
  doubt: DoubtName | null;
  /** The visit from which the operation was sent; by default the one that the customer is on. */
  visit?: Visit;
  /** Has the bank do it. Several calls in a row are made through `ask`. What it throws leaves the outcome open. */
  call: (ask: Ask) => Promise<Answer>;
  /** Whether the answer tells the outcome. Without it, an answer has a `code`. */
  isAnswer?(answer: Answer): boolean;
  /** Tells the outcome, be it a refusal. The customer may be on another page by now. */
  finish(answer: Answer): unknown;
  /** Hears that the outcome is unknown, before the customer does. Answers true once it has found out, and told them. */
  lost?(failure: unknown): unknown;
}

/** What the bank is at work on, or was. */
export interface Undertaking {
  doubt: DoubtName | null;
  /** Nothing was done: no receipt has come in place of the customer's page. */
  isRefused: boolean;
}

/** A receipt takes as long to read. */
const READING_MS = 3000;
/** Pages that another one has replaced are taken down within this time. */
const CLEARING_MS = 500;

/** Has the bank do what counts, one thing at a time, and leaves no customer guessing how it ended. */
@Service()
export class ExecutionService {
  private readonly auth = inject(AuthService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly observer = inject(ObserverService);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly visits = inject(Visits);

  private readonly working = signal(false);
  /** From the customer's last word until they know the outcome: meanwhile arrows, crosses and buttons are dead. */
  readonly atWork = this.working.asReadonly();

  /** Until then, a page that an outcome has replaced may be just about to have something else carried out. */
  private clearedAt = 0;

  private latest?: Undertaking;

  private session = new AbortController();
  private inSight = true;
  /** An outcome that has just been told. Its time is none of the clock's, which may be set while it is read. */
  private news?: { key: string; doubt: DoubtName | null; readBy: number };

  constructor() {
    onSessionEnd(() => {
      this.session.abort();
      this.session = new AbortController();
      this.working.set(false);
      if (this.news && performance.now() < this.news.readBy)
        void this.storage.set(this.news.key, this.news.doubt);
      this.news = undefined;
    });
    appInForeground.pipe(takeUntilDestroyed()).subscribe((inSight) => {
      this.inSight = inSight;
      void this.letRead();
    });
  }

  /** Something of this kind that is under way: what is asked for by then may be the same once more. */
  findLike(doubt: DoubtName | null): Undertaking | undefined {
    return this.working() && doubt && this.latest?.doubt === doubt ? this.latest : undefined;
  }

  /** Resolves once nothing else is under way. */
  awaitTurn(): Promise<void> {
    return until(() => this.isFree());
  }

  /** Answers false, and does nothing, while something else is under way. */
  async carryOut<Answer>(operation: Operation<Answer>): Promise<boolean> {
    if (!this.isFree()) return false;
    // Fetched now: the connection may be gone once the bank has acted.
    void import('@app/shared/modal/dialogs');
    this.news = undefined;
    const undertaking: Undertaking = (this.latest = { doubt: operation.doubt, isRefused: false });
    await this.occupy(async (session) => {
      const key = this.doubtKey();
      try {
        const answer = await this.execute(operation, key).finally(() => this.leaveApproval());
        if (session.aborted) return;
        const { url } = this.router;
        await operation.finish(answer);
        undertaking.isRefused = this.router.url === url;
      } catch (failure) {
        if (session.aborted) return;
        // A failed call has been reported, and its body may hold what no console should.
        if (failure instanceof Error) console.error('Nobody knows the outcome', failure);
        if ((await operation.lost?.(failure)) !== true) {
          if (operation.doubt) await this.advise(operation.doubt, session);
          return;
        }
      }
      if (session.aborted) return;
      this.news = { key, doubt: operation.doubt, readBy: Infinity };
      await this.letRead();
    });
    return true;
  }

  /** For whoever enters the signed-in area: the page, or the session, may have ended before the outcome was known. */
  async resolveDoubt(): Promise<void> {
    const doubt = await this.storage.get<DoubtName>(this.doubtKey());
    if (doubt && !this.working()) await this.occupy((session) => this.advise(doubt, session));
  }

  /** Nobody reads an app that is out of sight. A phone may end it there, while a browser's page comes back as it was. */
  private async letRead(): Promise<void> {
    const { inSight, news } = this;
    if (!news || performance.now() >= news.readBy) return;
    news.readBy = inSight ? performance.now() + READING_MS : Infinity;
    if (inSight || !isNative()) await this.storage.remove(news.key);
    else await this.storage.set(news.key, news.doubt);
  }

  private isFree(): boolean {
    return !this.working() && performance.now() >= this.clearedAt;
  }

  /** A tap in this moment is meant for the page before. It would leave a receipt that nobody has read. */
  private clear(): void {
    this.clearedAt = performance.now() + CLEARING_MS;
    document.body.style.pointerEvents = 'none';
    setTimeout(() => (document.body.style.pointerEvents = ''), CLEARING_MS);
  }

  private async occupy(work: (session: AbortSignal) => Promise<void>): Promise<void> {
    const { signal } = this.session;
    const { url } = this.router;
    this.working.set(true);
    try {
      await work(signal);
      if (this.router.url !== url) this.clear();
    } finally {
      if (!signal.aborted) this.working.set(false);
    }
  }

  private async execute<Answer>(operation: Operation<Answer>, key: string): Promise<Answer> {
    const { doubt, call, isAnswer = hasCode, visit = this.visits.current() } = operation;
    if (doubt) {
      this.visits.spend(visit);
      await this.storage.set(key, doubt);
      this.observer.changeValue(true);
    }
    const answer = await withinAMinute(call);
    if (!isAnswer(answer)) throw new Error('The answer does not tell the outcome');
    if (doubt) this.observer.changeValue(true);
    return answer;
  }

  /** Whoever approves with Kelvo on this same phone is led back by its page. */
  private async leaveApproval(): Promise<void> {
    const arrivals = this.router.events.pipe(filter((event) => event instanceof NavigationEnd));
    while (this.router.url.startsWith(`/${RouteConstants.KELVO_AUTH}`)) await firstValueFrom(arrivals);
  }

  /** There is no second try, not even by the browser's back button: the page where this leads shows the truth. */
  private async advise(name: DoubtName, session: AbortSignal): Promise<void> {
    const { advice, page, state }: Doubt = doubts[name];
    this.modals.closeShown();
    // Another message may have come in its way.
    while (!(await this.modals.open(advice, { backdropDismiss: false }))) if (session.aborted) return;
    await this.storage.remove(this.doubtKey());
    this.observer.expectChange();
    await this.navigation.navigateRoot(`/${page}`, { replaceUrl: true, state });
  }

  /** The doubt outlives the session, and is this customer's alone. */
  private doubtKey(): string {
    return `doubt.${this.auth.getUserIdToken()}`;
  }
}

function hasCode(answer: unknown): boolean {
  const { code = '' } = (answer ?? {}) as { code?: unknown };
  return code !== null && code !== '';
}

/** Fails after a minute without an answer. Then nothing of the row goes out any more, whatever still comes in. */
function withinAMinute<Answer>(work: (ask: Ask) => Promise<Answer>): Promise<Answer> {
  return new Promise((resolve, reject) => {
    let silent = false;
    let minute: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(minute);
      minute = setTimeout(() => {
        silent = true;
        reject(new Error('The bank does not answer'));
      }, AppConstants.ONE_MINUTE_MS);
    };
    const ask: Ask = async (call) => {
      if (silent) throw new Error('Too late');
      wait();
      return call();
    };
    wait();
    work(ask)
      .then(resolve, reject)
      .finally(() => clearTimeout(minute));
  });
}
