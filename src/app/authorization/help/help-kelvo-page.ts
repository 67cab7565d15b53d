import { Component, DestroyRef, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import type { KelvoFaqItem } from '@app/core/cloud/kelvo-settings';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { PROCESS_ERROR_MODAL } from '@app/shared/modal/messages/authenticator-messages';
import { ModalService } from '@app/shared/modal/modal-service';
import { KelvoQuestionsComponent } from './kelvo-questions-component';

/** What customers ask about Kelvo. */
@Component({
  selector: 'app-help-kelvo',
  imports: [GlobalHeaderComponent, IonContent, KelvoQuestionsComponent],
  template: `
    <app-global-header title="Ayuda" hideMenu customBackEvent (backButtonClick)="goBack()" />
    <ion-content>
      <div class="page single">
        <h1 class="type-title">Preguntas Frecuentes</h1>
        @if (listKelvoFrequentQuestions().length) {
          <app-kelvo-questions [questions]="listKelvoFrequentQuestions()" />
        }
        <p class="call i-phone">
          <span>
            Llámanos al
            <a [href]="'tel:' + AppConstants.CALL_CENTRE_NUMBER">{{
              AppConstants.CALL_CENTRE_NUMBER_TEXT
            }}</a>
          </span>
        </p>
      </div>
    </ion-content>
  `,
  styleUrl: './help-kelvo-page.scss',
})
export class HelpKelvoPage {
  private readonly cloud = inject(FirebaseService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  protected readonly AppConstants = AppConstants;
  protected readonly listKelvoFrequentQuestions = signal<KelvoFaqItem[]>([]);

  constructor() {
    this.cloud
      .getFaqKelvo()
      .then((items) => this.listKelvoFrequentQuestions.set(items))
      .catch(() => this.showModalError());
  }

  protected goBack(): void {
    this.navigation.back();
  }

  private async showModalError(): Promise<void> {
    if (this.destroyRef.destroyed) return;
    await this.modals.open(PROCESS_ERROR_MODAL);
    await this.navigation.navigateRoot(`/${RouteConstants.HOME}`, { replaceUrl: true });
  }
}
