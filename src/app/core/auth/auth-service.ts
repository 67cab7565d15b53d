import { HttpContext } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { BehaviorSubject, filter } from 'rxjs';
import { CloudStore } from '@app/core/cloud/cloud-store';
import { Environment } from '@app/core/environment/environment';
import type { MappedHttpError } from '@app/core/http/error-interceptor';
import { HttpService } from '@app/core/http/http-service';
import { ACCESS_TOKEN, REPEATABLE } from '@app/core/http/request-rules';
import { getChannelCode } from '@app/core/phone/platform';
import { SessionEnd } from '@app/core/session/session-end';
import { CustomerSessionKeys, keepInSession, SessionKeys } from '@app/core/session/session-keys';
import type {
  DeviceIdentifier,
  SessionToken,
  SignInCredentials,
  TokenExpiries,
} from '@app/core/session/session-token';
import { setInformativeModalsViewed } from '@app/core/session/session-values';
import { delay } from '@app/core/utils/waiting';

/** An access token is renewed once this share of its life is over, so that it never dies on the way. */
const RENEWAL_SHARE = 3 / 4;

/** Nobody waits longer for a sign-in. */
const SIGN_IN_LIMIT_MS = 30_000;

/** Requests wait this long for a renewal. Then they go out with the held token, which has a quarter of its life left. */
const RENEWAL_PATIENCE_MS = 3000;

/** A lost session ends within this time, once it is clear why. */
const LOSS_LIMIT_MS = 10_000;

/** Why a session is lost: its time was over, or the bank would not renew it. */
type Loss = 'expired' | 'refused';

/** The customer's session: opened by a sign-in, kept through reloads of the tab, closed by `signOut`. */
@Service()
export class AuthService {
  private readonly http = inject(HttpService);
  private readonly cloud = inject(CloudStore);
  private readonly sessionEnd = inject(SessionEnd);

  currentToken?: SessionToken;
  private readonly loss = new BehaviorSubject<Loss | undefined>(undefined);
  /** Emits once when the session can no longer be kept, and at once when that is known already. */
  readonly refreshTokenExpired = this.loss.pipe(filter((loss) => loss !== undefined));

  private identifier?: DeviceIdentifier;
  private expiries?: TokenExpiries;
  private refreshing?: Promise<void>;
  /** Counts from the beginning of a renewal: several requests in a row wait once. */
  private patience?: Promise<void>;

  async signIn(credentials: SignInCredentials, identifier: DeviceIdentifier): Promise<SessionToken> {
    // A session that ran out unnoticed still holds its customer's data.
    if (this.currentToken) this.cleanSessionInfo();
    this.identifier = identifier;
    keepInSession(SessionKeys.IDENTIFIER, JSON.stringify(identifier));
    const { documentType, documentNumber } = credentials;
    keepInSession(SessionKeys.USER_INFO, JSON.stringify({ documentType, documentNumber }));
    try {
      const token = await this.callTokenEndpoint('connect', credentials, SIGN_IN_LIMIT_MS);
      this.hold(token);
      if (token.fbSession && Environment.ENV !== 'local') this.cloud.signIn(token.fbSession);
      return token;
    } catch (failure) {
      throw (failure as MappedHttpError).error;
    }
  }

  /** Also restores the session that this tab had before a reload. */
  isAuthenticated(): boolean {
    this.currentToken ??= this.restore();
    if (this.isRefreshTokenDead()) {
      this.announceLoss('expired');
      this.cleanSessionInfo();
    }
    return !!this.currentToken;
  }

  /** Answers true when the session is over; otherwise the held token can be used when this resolves. */
  async refreshIfTokenIsInvalid(): Promise<boolean> {
    if (!this.currentToken) return false;
    if (this.isRefreshTokenDead()) {
      this.announceLoss('expired');
      return true;
    }
    if (this.refreshing || Date.now() >= this.expiries!.token) {
      // It goes on, however late its answer comes: the bank takes each refresh token once.
      void this.refreshToken();
      await this.patience;
    }
    return false;
  }

  /** For a token that the bank has refused. Answers whether another one is held now. */
  async replaceToken(refused?: string): Promise<boolean> {
    if (this.currentToken?.accessToken === refused) await this.refreshToken();
    // What was asked for ends with the session, if anybody ends it: nobody has to read before that it failed.
    if (this.loss.value && this.loss.observed) await delay(LOSS_LIMIT_MS);
    return !!this.currentToken && this.currentToken.accessToken !== refused;
  }

  /** Renews the token now. Callers that arrive while a renewal runs share it. */
  refreshToken(): Promise<void> {
    if (!this.currentToken) return Promise.resolve();
    if (!this.refreshing) {
      const renewal = this.renew(this.currentToken).finally(() => {
        if (this.refreshing === renewal) this.refreshing = undefined;
      });
      this.refreshing = renewal;
      this.patience = Promise.race([renewal, delay(RENEWAL_PATIENCE_MS)]);
    }
    return this.refreshing;
  }

  /**
   * Ends the session on this device at once. Telling the bank is best effort: a dead connection must never keep
   * a customer signed in. Pages use `SignOutService`, which opens the login page as well.
   */
  signOut(): void {
    const refreshToken = this.currentToken?.refreshToken ?? sessionStorage.getItem(SessionKeys.REFRESH_TOKEN);
    const accessToken = this.currentToken?.accessToken;
    const headers = this.headers();
    this.cleanSessionInfo();
    if (refreshToken) {
      this.revoke(refreshToken, headers, accessToken).catch(() => {
        // The token runs out by itself.
      });
    }
  }

  /** Ends a session of the customer on another device. Rejects when the bank did not do it. */
  revokeOtherSession(refreshToken: string): Promise<void> {
    return this.revoke(refreshToken, this.headers());
  }

  getUserIdToken(): string | undefined {
    return sessionStorage.getItem(SessionKeys.USER_ID) ?? undefined;
  }

  private cleanSessionInfo(): void {
    this.currentToken = undefined;
    this.expiries = undefined;
    this.loss.next(undefined);
    this.refreshing = undefined;
    [...Object.values(SessionKeys), ...CustomerSessionKeys].forEach((key) => sessionStorage.removeItem(key));
    this.sessionEnd.ended.next();
  }

  private async callTokenEndpoint(
    kind: 'connect' | 'refresh',
    body: unknown,
    timeout?: number,
  ): Promise<SessionToken> {
    const context = new HttpContext().set(REPEATABLE, true);
    const token = await this.http.post<SessionToken | null>(`/admin/user/${kind}/token`, body, {
      headers: this.headers(),
      timeout,
      context,
    });
    if (!token?.accessToken || !token.refreshToken) throw new Error('The answer holds no session');
    return token;
  }

  private revoke(revokeToken: string, headers: Record<string, string>, accessToken?: string): Promise<void> {
    return this.http.post(
      '/admin/user/revoke/token',
      { revokeToken },
      { headers, timeout: SIGN_IN_LIMIT_MS, context: new HttpContext().set(ACCESS_TOKEN, accessToken) },
    );
  }

  private headers(): Record<string, string> {
    const headers: Record<string, string> = { Channel: getChannelCode() };
    if (this.identifier !== undefined) headers['Identifier'] = String(this.identifier);
    return headers;
  }

  private async renew(held: SessionToken): Promise<void> {
    try {
      const token = await this.callTokenEndpoint('refresh', { refreshToken: held.refreshToken });
      if (this.currentToken === held) this.hold({ fbSession: held.fbSession, ...token });
    } catch (failure) {
      // Unless the bank refused, nothing is lost yet: the held token still has a quarter of its life.
      const { status } = failure as MappedHttpError;
      const refused = status >= 400 && status < 500;
      if (refused && this.currentToken === held) this.announceLoss('refused');
    }
  }

  private hold(token: SessionToken): void {
    const now = Date.now();
    this.keep(token, {
      token: now + RENEWAL_SHARE * token.expiresIn * 1000,
      refresh: now + token.refreshExpiresIn * 1000,
    });
  }

  private keep(token: SessionToken, expiries: TokenExpiries): void {
    this.currentToken = token;
    this.expiries = expiries;
    this.loss.next(undefined);
    keepInSession(SessionKeys.TOKEN, JSON.stringify(token));
    keepInSession(SessionKeys.REFRESH_TOKEN, token.refreshToken);
    keepInSession(SessionKeys.USER_ID, String(token.userId));
    keepInSession(SessionKeys.TOKEN_EXPIRES, JSON.stringify(expiries));
  }

  private restore(): SessionToken | undefined {
    const token = readSession<SessionToken>(SessionKeys.TOKEN);
    if (!token) return undefined;
    const expiries = readSession<TokenExpiries>(SessionKeys.TOKEN_EXPIRES);
    if (expiries) this.keep(token, expiries);
    else this.hold(token);
    this.identifier = readSession(SessionKeys.IDENTIFIER);
    setInformativeModalsViewed();
    return token;
  }

  private isRefreshTokenDead(): boolean {
    return !!this.expiries && Date.now() >= this.expiries.refresh;
  }

  private announceLoss(loss: Loss): void {
    if (!this.loss.value) this.loss.next(loss);
  }
}

function readSession<T>(key: string): T | undefined {
  const text = sessionStorage.getItem(key);
  return text === null ? undefined : (JSON.parse(text) as T);
}
