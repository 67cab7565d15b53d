import { Component, computed, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
import { BUTTON_FIELDS, ConfigDefaults, type FooterButton } from '@app/core/cloud/config-defaults';
import { SHORT_LIMIT_MS } from '@app/core/cloud/cloud-store';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { UiConstants } from '@app/core/constants/ui-constants';
import { APP_VERSION } from '@app/core/environment/app-version';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import { isLike } from '@app/core/utils/shapes';
import { capitalizeWords } from '@app/core/utils/texts';
import { buttonsForPlatform } from '@app/shared/configured-buttons/configured-buttons';
import { FocusInSightDirective } from '@app/shared/focus/focus-in-sight-directive';

const BUTTONS_PER_VIEW = 3;

/** What a phone's owner can reach without signing in. The bank chooses the buttons. */
@Component({
  selector: 'app-footer-login',
  imports: [FocusInSightDirective, RouterLink],
  templateUrl: './footer-login-component.html',
  styleUrl: './footer-login-component.scss',
})
export class FooterLoginComponent {
  private readonly cloud = inject(FirebaseService);
  private readonly analytics = inject(GoogleAnalyticsService);
  private readonly storage = inject(StorageService);

  protected readonly NavigateType = UiConstants.NavigateType;
  protected readonly buttonFooter = signal<FooterButton[]>([]);
  protected readonly views = computed(() =>
    Array.from({ length: Math.ceil(this.buttonFooter().length / BUTTONS_PER_VIEW) }, (_, view) => view),
  );
  protected readonly view = signal(0);

  constructor() {
    void this.loadButtons();
  }

  protected footerTag(button: FooterButton): void {
    void this.analytics.footerTag(button.navigateTo);
  }

  /** The last view is reached when nothing is left to scroll, though it may hold fewer new buttons. */
  protected followScroll({ scrollLeft, scrollWidth, clientWidth }: HTMLElement): void {
    const isEnd = scrollLeft + clientWidth > scrollWidth - 1;
    this.view.set(isEnd ? this.views().length - 1 : Math.round(scrollLeft / clientWidth));
  }

  private async loadButtons(): Promise<void> {
    const build = Number(APP_VERSION.replaceAll('.', ''));
    const nfcAccepted = await this.storage.get<boolean>(StorageKeys.NFC_ACCEPTED);
    const show = (buttons: readonly FooterButton[]) =>
      this.buttonFooter.set(buttonsForPlatform(buttons, nfcAccepted));
    try {
      const found = await this.cloud
        .getFirebaseCollection<FooterButton>('appData/footer-mobile/buttons-v2')
        .where('footer-version.version', '<=', build)
        .where('footer-version.visible', '==', true)
        .documents(SHORT_LIMIT_MS);
      const buttons = found
        .map(({ data }) => data)
        .filter((data) => isLike(data, BUTTON_FIELDS))
        .map((button) => ({ ...button, title: capitalizeWords(button.title) }));
      show(buttons.length ? buttons : ConfigDefaults.FOOTER_BUTTONS);
    } catch {
      show(ConfigDefaults.FOOTER_BUTTONS);
    }
  }
}
