import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthService } from '@app/core/session/auth-service';
import { ActiveSessionService } from '../active-session-service';

@Component({
  selector: 'app-dashboard',
  imports: [IonContent],
  template: `<ion-content>
    <h1>Inicio: Tus productos</h1>
    <button (click)="signOut()">Cerrar sesión</button>
  </ion-content>`,
})
export class DashboardPage {
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavController);

  constructor() {
    inject(ActiveSessionService)
      .takenOver.pipe(takeUntilDestroyed())
      .subscribe(() => this.signOut());
  }

  protected async signOut(): Promise<void> {
    await this.auth.signOut();
    await this.navigation.navigateRoot('/login');
  }
}
