import { inject, Service } from '@angular/core';
import { defer, filter, retry, switchMap, takeUntil, type Observable } from 'rxjs';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { AuthService } from '@app/core/session/auth-service';
import { SessionEnd } from '@app/core/session/session-end';
import { StorageKeys } from '@app/core/session/session-keys';
import type { SignInCredentials } from '@app/core/session/session-token';
import { StorageService } from '@app/core/session/storage-service';

/** The cloud knows which session of a customer is the latest. */
@Service()
export class ActiveSessionService {
  private readonly auth = inject(AuthService);
  private readonly cloud = inject(FirebaseService);
  private readonly ended = inject(SessionEnd).ended;
  private readonly storage = inject(StorageService);

  /** Emits when the customer signs in on another device, which ends the session on this one. */
  readonly takenOver: Observable<unknown> = defer(() =>
    this.storage.get<SignInCredentials>(StorageKeys.USER_INFO),
  ).pipe(
    switchMap((user) =>
      this.cloud
        .getFirebaseCollection<{ hash?: string }>('activeSessions')
        .watchDocument(user!.documentNumber),
    ),
    filter((latest) => !!latest && latest.hash !== this.auth.currentToken?.sessionHash),
    retry({ delay: AppConstants.ONE_MINUTE_MS }),
    takeUntil(this.ended),
  );
}
