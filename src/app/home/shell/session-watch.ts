import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  BehaviorSubject,
  filter,
  fromEvent,
  map,
  merge,
  of,
  race,
  switchMap,
  take,
  takeUntil,
  timer,
  type Subscription,
} from 'rxjs';
import { AuthService } from '@app/core/auth/auth-service';
import { SignOutService } from '@app/core/auth/sign-out-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { appPaused, appResumed } from '@app/core/phone/app-lifecycle';
import { onSessionEnd } from '@app/core/session/session-end';
import { StorageKeys } from '@app/core/session/session-keys';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { SESSION_EXPIRING_MODAL } from '@app/shared/modal/messages/session-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { ActiveSessionService } from './active-session-service';
import { idleCountdown } from './idle-countdown';

const { INACTIVITY_CLOSED_SESSION, FORCE_CLOSED_SESSION } = StorageKeys;
const { MAX_BACKGROUND_SECONDS, TIMEOUT_COUNTDOWN_SECONDS, TIMER_TICK_MS } = AppConstants;

/** Emits when the app has been out of sight too long. A phone may stop its timers: then it does so on return. */
const longAbsence = appPaused.pipe(
  map(() => Date.now() + (MAX_BACKGROUND_SECONDS + 1) * TIMER_TICK_MS),
  switchMap((limit) =>
    race(timer(new Date(limit)).pipe(map(() => true)), appResumed.pipe(map(() => Date.now() >= limit))).pipe(
      take(1),
      filter(Boolean),
    ),
  ),
);

/** The bank ends a session, opens the one on another device, and only then does the cloud tell of that. */
const TAKEOVER_LIMIT_MS = 5000;

/** A page that the browser keeps may wake up for a moment, when the session is another page's. */
const pageLeft = fromEvent(window, 'pagehide');

/** Ends the session of a customer who is gone: from the screen, from the app, or to another device. */
@Service()
export class SessionWatch {
  private readonly activeSession = inject(ActiveSessionService);
  private readonly auth = inject(AuthService);
  private readonly execution = inject(ExecutionService);
  private readonly exit = inject(SignOutService);
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);

  /** From the app, or to another device. Lasts as long as the session. */
  private departure?: Subscription;
  private idle?: Subscription;
  /** Closes the warning, while there is one. */
  private warning?: AbortController;
  private readonly warningText = new BehaviorSubject('');

  constructor() {
    onSessionEnd(() => {
      this.departure?.unsubscribe();
      this.departure = undefined;
      this.stopCounting();
    });
  }

  /** Until the session ends, whatever page is open. Called again, it waits anew for the customer to leave the app alone. */
  startWatching(): void {
    const loss = this.auth.refreshTokenExpired.pipe(
      switchMap((cause) => (cause === 'refused' ? timer(TAKEOVER_LIMIT_MS) : of(undefined))),
    );
    this.departure ??= merge(
      merge(longAbsence, loss).pipe(map(() => INACTIVITY_CLOSED_SESSION)),
      this.activeSession.takenOver.pipe(map(() => FORCE_CLOSED_SESSION)),
    )
      .pipe(takeUntil(pageLeft))
      .subscribe((reason) => this.endSession(reason));
    this.stopCounting();
    this.idle = idleCountdown.pipe(takeUntil(pageLeft)).subscribe((seconds) => this.countDown(seconds));
  }

  private stopCounting(): void {
    this.idle?.unsubscribe();
    this.warning?.abort();
    this.warning = undefined;
  }

  /** Pages that open over the signed-in area stay: they work without a session, and some end it themselves. */
  private endSession(reason: Parameters<SignOutService['signOut']>[0]): void {
    const url = this.router.currentNavigation()?.extractedUrl ?? this.router.url;
    if (String(url).startsWith(`/${RouteConstants.HOME}`)) void this.exit.signOut(reason);
    else this.exit.endSession(reason);
  }

  private countDown(seconds: number): void {
    if (seconds >= TIMEOUT_COUNTDOWN_SECONDS) {
      this.endSession(INACTIVITY_CLOSED_SESSION);
      return;
    }
    this.warningText.next(SESSION_EXPIRING_MODAL.message(TIMEOUT_COUNTDOWN_SECONDS + 1 - seconds));
    if (!this.warning) void this.warn();
  }

  private async warn(): Promise<void> {
    const { signal } = (this.warning = new AbortController());
    // What the customer authorizes for a campaign stays, and what tells them how something ended.
    if (!this.execution.atWork()) await this.modals.closeTop('campaing-modal-widget');
    const answer = await this.modals.open(
      { ...SESSION_EXPIRING_MODAL, message: this.warningText.value, dynamicSource: this.warningText },
      { signal, closing: () => this.idle?.unsubscribe() },
    );
    if (signal.aborted) return;
    if (answer === AppConstants.MODAL_SECONDARY_PRESSED) {
      void this.exit.signOut();
    } else {
      void this.auth.refreshToken();
      this.startWatching();
    }
  }
}
