import { Component, computed, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthService } from '@app/core/auth/auth-service';
import { type EmergencyContacts, getChatLink } from '@app/core/cloud/emergency-contacts';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { isNative } from '@app/core/phone/platform';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';

/** What to do about a card that was lost, stolen or copied, for customers and strangers. */
@Component({
  selector: 'app-emergency',
  imports: [GlobalHeaderComponent, IonContent, RouterLink],
  templateUrl: './emergency-page.html',
  styleUrl: './emergency-page.scss',
})
export class EmergencyPage implements ViewWillEnter {
  private readonly cloud = inject(FirebaseService);

  private readonly contacts = signal<Partial<EmergencyContacts>>({});

  /** Whoever is not signed in gets there by the login page. */
  protected readonly toCardControl = inject(AuthService).isAuthenticated()
    ? { route: `/${HomeRoutes.ON_OFF_CARDS}` }
    : { route: '/login', query: { redirecTo: 'on-off' } };

  protected readonly phones = computed(() => {
    const { desdeCelular, desdeEEUU, desdeOtrosPaises } = this.contacts();
    return [
      // Whoever has lost a card needs a number to call, also before the bank's own are here.
      phone('Desde celulares', desdeCelular || AppConstants.CALL_CENTRE_NUMBER_TEXT),
      phone('Desde EE.UU', desdeEEUU),
      phone('Desde otros países', desdeOtrosPaises),
    ];
  });
  protected readonly chat = computed(() => ({
    number: this.contacts().whatsApp,
    link: isNative() ? getChatLink(this.contacts()) : null,
  }));

  async ionViewWillEnter(): Promise<void> {
    this.contacts.set(await this.cloud.getEmergencyContacts());
  }
}

/** Only a phone's app can call. The plus in front stays: without it, no call from abroad gets through. */
function phone(label: string, number = '') {
  return { label, number, link: isNative() && number ? `tel:${number.replace(/[^\d+]/g, '')}` : null };
}
