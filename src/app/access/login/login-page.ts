import { Component, inject, injectAsync, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { DocumentTypes } from '@app/core/environment/document-types';
import { HttpErrorConstants } from '@app/core/http/http-error-constants';
import type { LoginError } from '@app/core/http/login-error-messages';
import { AuthService } from '@app/core/session/auth-service';
import { LoginService } from '@app/core/session/login-service';

@Component({
  selector: 'app-login',
  imports: [IonContent],
  template: `<ion-content>
    <form (submit)="signIn($event, documentNumber.value, password.value)">
      <label>Número de documento <input #documentNumber inputmode="numeric" /></label>
      <label>Contraseña <input #password type="password" inputmode="numeric" /></label>
      <button [disabled]="busy()">Ingresar</button>
      @if (error(); as text) {
        <p role="alert" [innerHTML]="text"></p>
      }
    </form>
  </ion-content>`,
})
export class LoginPage {
  private readonly auth = inject(AuthService);
  private readonly loginService = inject(LoginService);
  private readonly navigation = inject(NavController);
  private readonly notifications = injectAsync(() =>
    import('@app/core/cloud/notification-service').then((m) => m.NotificationService),
  );

  protected readonly busy = signal(false);
  protected readonly error = signal('');

  protected async signIn(event: Event, documentNumber: string, password: string): Promise<void> {
    event.preventDefault();
    if (this.busy()) return;
    this.busy.set(true);
    this.error.set('');
    try {
      const signIn = () => this.loginService.simpleLogin(DocumentTypes.DNI.value, documentNumber, password);
      await signIn().catch(async (failure?: LoginError) => {
        if (failure?.error !== '20') throw failure;
        await this.auth.revokeOtherSession(JSON.parse(failure.message).refreshToken);
        await signIn();
      });
      await this.navigation.navigateRoot('/home');
      void this.notifications().then((notifications) =>
        notifications.requestPermission(DocumentTypes.DNI.value, documentNumber),
      );
    } catch (failure) {
      const refusal = failure as Partial<LoginError> | undefined;
      this.error.set((refusal?.error && refusal.message) || HttpErrorConstants.SERVICE_ERROR_TEXT);
    } finally {
      this.busy.set(false);
    }
  }
}
