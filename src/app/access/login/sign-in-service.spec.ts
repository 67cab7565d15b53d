import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { AuthService } from '@app/core/auth/auth-service';
import { LoginService } from '@app/core/auth/login-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { MonitorInputService } from '@app/core/data/monitor-input-service';
import { AcousticService } from './acoustic-service';
import { SignInService } from './sign-in-service';

describe("a phone's sign-in", () => {
  const setDocumentNTA = vi.fn();

  async function signIn(verifyInvokeEIAcoustic: () => Promise<boolean>, outcomes: (object | null)[]) {
    vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
    const asked: unknown[] = [];
    const connect = async ({ acousticInfo }: { acousticInfo: { callEstablishIdentity: boolean } }) => {
      asked.push(acousticInfo.callEstablishIdentity);
      const failure = outcomes.shift();
      if (failure) throw failure;
    };
    const getRegistrationDetailsPromise = async () => ({ userId: 'phone', channelId: 'channel' });
    const acoustic = { getRegistrationDetailsPromise, verifyInvokeEIAcoustic, setDocumentNTA };
    TestBed.configureTestingModule({
      providers: [
        { provide: AcousticService, useValue: acoustic },
        { provide: AuthService, useValue: { signIn: connect, revokeOtherSession: async () => undefined } },
        { provide: MonitorInputService, useValue: { getMonitorInput: async () => ({}) } },
        { provide: FirebaseService, useValue: { getOnOffAcoustic: async () => true } },
        { provide: LoginService, useValue: { getDeviceId: async () => 1 } },
      ],
    });
    const service = TestBed.inject(SignInService);
    service.prepare();
    const password6 = { keyboardId: '1', hashCodes: [] };
    await service.signIn({ documentType: 'C', documentNumber: '1', password6 }).catch(() => undefined);
    return asked;
  }

  afterEach(() => {
    vi.restoreAllMocks();
    setDocumentNTA.mockReset();
  });

  it("does not wait for the push vendor's bookkeeping", async () => {
    expect(await signIn(() => new Promise(() => undefined), [null])).toEqual([false]);
    expect(setDocumentNTA).not.toHaveBeenCalled();
  });

  it.each([
    ['once it has succeeded', [null], [true], 1],
    ['not with a wrong password', [{ error: '6' }], [true], 0],
    ['also in place of another session', [{ error: '20', message: '{"refreshToken":"r"}' }], [true, true], 1],
  ])('is noted as told to the vendor %s', async (_case, outcomes, asked, notes) => {
    expect(await signIn(async () => true, outcomes)).toEqual(asked);
    expect(setDocumentNTA).toHaveBeenCalledTimes(notes);
  });
});
