import { Component, inject, input, output, signal } from '@angular/core';
import { NavController } from '@ionic/angular';
import { IonMenu } from '@ionic/angular/ion-menu';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AuthService } from '@app/core/auth/auth-service';
import { SavedUserService } from '@app/core/auth/saved-user-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { closeMenu, respectStillness } from '@app/shared/header/close-menu';
import { KelvoService } from '../kelvo-service';

/** What the owner of an active phone can do about their Kelvo. */
@Component({
  selector: 'app-kelvo-menu',
  imports: [IonMenu, PrivateDirective],
  template: `
    <ion-menu aria-label="Menú de Kelvo" side="end" type="overlay" [contentId]="contentId()">
      <div class="entries">
        <p appPrivate class="type-heading">{{ name() ? '¡Hola, ' + name() + '!' : '¡Hola!' }}</p>
        @if (pinEntry(); as title) {
          <button type="button" class="link" (click)="open('CHANGE_KELVO_PASSWORD')">{{ title }}</button>
        }
        <button type="button" class="link" (click)="remove()">Dar de baja</button>
        <button type="button" class="link help" (click)="open('HELP_KELVO')">Ayuda</button>
        <button type="button" class="link i-logout-purple" (click)="leave()">Salir de Kelvo</button>
      </div>
    </ion-menu>
  `,
  styles: `
    ion-menu {
      --width: 300px;
      --background: var(--color-surface);
    }
    .entries {
      display: flex;
      flex-direction: column;
      align-items: flex-start;
      gap: var(--space-1);
      box-sizing: border-box;
      height: 100%;
      padding: calc(var(--space-5) + var(--ion-safe-area-top, 0px)) var(--space-6) var(--space-5);
      overflow: auto;
    }
    p {
      margin-bottom: var(--space-3);
    }
    .help {
      margin-top: auto;
    }
  `,
})
export class KelvoMenuComponent {
  private readonly auth = inject(AuthService);
  private readonly cloud = inject(FirebaseService);
  private readonly kelvo = inject(KelvoService);
  private readonly navigation = inject(NavController);
  private readonly savedUsers = inject(SavedUserService);

  readonly contentId = input.required<string>();
  readonly kelvoUnsubscribe = output<void>();

  protected readonly name = signal('');
  /** Only whoever approves with a PIN can change it. */
  protected readonly pinEntry = signal('');

  constructor() {
    respectStillness();
    this.prepare().catch((failure) => console.warn('The menu of Kelvo is not complete', failure));
  }

  protected async open(route: 'CHANGE_KELVO_PASSWORD' | 'HELP_KELVO'): Promise<void> {
    await closeMenu();
    const replaceUrl = route === 'CHANGE_KELVO_PASSWORD';
    await this.navigation.navigateForward(`/${RouteConstants[route]}`, { replaceUrl });
  }

  protected async remove(): Promise<void> {
    await closeMenu();
    this.kelvoUnsubscribe.emit();
  }

  protected async leave(): Promise<void> {
    await closeMenu();
    if (this.auth.currentToken) this.auth.signOut();
    await this.navigation.navigateRoot(`/${RouteConstants.LOGIN}`, { replaceUrl: true });
  }

  private async prepare(): Promise<void> {
    const [saved, owner] = await Promise.all([
      this.savedUsers.getUserInfo(),
      this.kelvo.getUserPreLoggedForKelvo(),
    ]);
    // Who signed in last may be somebody else.
    if (saved?.documentNumber === owner) this.name.set(saved?.name ?? '');
    const { KelvoFactorKeys, KelvoInitiativeKeys } = DigitalAuthConstants;
    if ((await this.kelvo.getKelvoFactor()) !== KelvoFactorKeys.pin) return;
    const initiative = await this.cloud.getInitiativeKelvo(KelvoInitiativeKeys.CAMBIAR_CLAVE);
    if (initiative?.enabled) this.pinEntry.set(initiative.title ?? '');
  }
}
