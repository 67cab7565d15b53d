import { inject, Service } from '@angular/core';
import { defer, filter, retry, takeUntil, type Observable } from 'rxjs';
import { AuthService } from '@app/core/auth/auth-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { SessionEnd } from '@app/core/session/session-end';
import { getUserInfo } from '@app/core/session/session-values';

/** The cloud knows which session of a customer is the latest. */
@Service()
export class ActiveSessionService {
  private readonly auth = inject(AuthService);
  private readonly cloud = inject(FirebaseService);
  private readonly ended = inject(SessionEnd).ended;

  /** Emits when the customer signs in on another device, which ends the session on this one. */
  readonly takenOver: Observable<unknown> = defer(() =>
    this.cloud
      .getFirebaseCollection<{ hash?: string }>('activeSessions')
      .watchDocument(getUserInfo()!.documentNumber),
  ).pipe(
    filter((latest) => {
      const own = this.auth.currentToken?.sessionHash;
      return !!own && !!latest?.hash && latest.hash !== own;
    }),
    retry({ delay: AppConstants.ONE_MINUTE_MS }),
    takeUntil(this.ended),
  );
}
