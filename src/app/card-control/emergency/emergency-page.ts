import { Component, computed, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { HomeRoutes } from '@app/core/constants/route-constants';
import { isNative } from '@app/core/phone/platform';
import { AuthService } from '@app/core/session/auth-service';
import { StorageService } from '@app/core/session/storage-service';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';

/** Phone numbers as people write them. */
interface EmergencyContacts {
  desdeCelular: string;
  desdeEEUU: string;
  desdeOtrosPaises: string;
  whatsApp: string;
}

/** What to do about a card that was lost, stolen or copied, for customers and strangers. */
@Component({
  selector: 'app-emergency',
  imports: [GlobalHeaderComponent, IonContent, RouterLink],
  templateUrl: './emergency-page.html',
  styleUrl: './emergency-page.scss',
})
export class EmergencyPage implements ViewWillEnter {
  private readonly cloud = inject(FirebaseService);
  private readonly storage = inject(StorageService);

  private readonly contacts = signal<Partial<EmergencyContacts>>({});

  /** Whoever is not signed in gets there by the login page. */
  protected readonly toCardControl = inject(AuthService).isAuthenticated()
    ? { route: `/${HomeRoutes.ON_OFF_CARDS}` }
    : { route: '/login', query: { redirecTo: 'on-off' } };

  protected readonly phones = computed(() => {
    const { desdeCelular, desdeEEUU, desdeOtrosPaises } = this.contacts();
    return [
      phone('Desde celulares', desdeCelular),
      phone('Desde EE.UU', desdeEEUU),
      phone('Desde otros países', desdeOtrosPaises),
    ];
  });
  protected readonly chat = computed(() => {
    const { whatsApp = '' } = this.contacts();
    const address = `${AppConstants.CHAT_SEND_URL}?phone=${whatsApp.replace(/\D/g, '')}`;
    return { number: whatsApp, link: isNative() && whatsApp ? address : null };
  });

  async ionViewWillEnter(): Promise<void> {
    const read = () => this.storage.get<EmergencyContacts>('dataEmergency');
    if (!(await read())) await this.cloud.getDataEmergency();
    this.contacts.set((await read()) ?? {});
  }
}

/** Only a phone's app can call. The plus in front stays: without it, no call from abroad gets through. */
function phone(label: string, number = '') {
  return { label, number, link: isNative() && number ? `tel:${number.replace(/[^\d+]/g, '')}` : null };
}
