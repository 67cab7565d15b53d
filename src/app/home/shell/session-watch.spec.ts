import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Subject } from 'rxjs';
import { AuthService } from '@app/core/auth/auth-service';
import { SignOutService } from '@app/core/auth/sign-out-service';
import { SessionEnd } from '@app/core/session/session-end';
import { StorageKeys } from '@app/core/session/session-keys';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { ModalService } from '@app/shared/modal/modal-service';
import { ActiveSessionService } from './active-session-service';
import { SessionWatch } from './session-watch';

const { FORCE_CLOSED_SESSION, INACTIVITY_CLOSED_SESSION } = StorageKeys;

describe('a session that is lost', () => {
  const refreshTokenExpired = new Subject<'expired' | 'refused'>();
  const takenOver = new Subject<void>();
  const signOut = vi.fn(() => TestBed.inject(SessionEnd).ended.next());

  beforeEach(() => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({
      providers: [
        { provide: AuthService, useValue: { refreshTokenExpired } },
        { provide: ActiveSessionService, useValue: { takenOver } },
        { provide: SignOutService, useValue: { signOut } },
        { provide: Router, useValue: { url: '/home', currentNavigation: () => null } },
        { provide: ExecutionService, useValue: {} },
        { provide: ModalService, useValue: {} },
      ],
    });
    TestBed.inject(SessionWatch).startWatching();
  });

  afterEach(() => {
    vi.useRealTimers();
    signOut.mockClear();
  });

  it('has run out: the customer was inactive', () => {
    refreshTokenExpired.next('expired');
    expect(signOut.mock.calls).toEqual([[INACTIVITY_CLOSED_SESSION]]);
  });

  it('was ended for another device, of which the cloud tells a little later: the customer is warned', () => {
    refreshTokenExpired.next('refused');
    vi.advanceTimersByTime(2500);
    takenOver.next();
    vi.advanceTimersByTime(60_000);
    expect(signOut.mock.calls).toEqual([[FORCE_CLOSED_SESSION]]);
  });

  it('was ended by the bank for a reason of its own: nobody is frightened', () => {
    refreshTokenExpired.next('refused');
    vi.advanceTimersByTime(60_000);
    expect(signOut.mock.calls).toEqual([[INACTIVITY_CLOSED_SESSION]]);
  });
});
