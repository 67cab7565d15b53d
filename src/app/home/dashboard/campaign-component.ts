import { Component, DestroyRef, inject, output, signal } from '@angular/core';
import { SyneriseService } from '@app/core/analytics/synerise-service';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { StorageService } from '@app/core/phone/storage-service';

/** The engagement vendor's script puts its campaigns on the page by itself. */
const VENDOR_CAMPAIGNS = '.snrs-slider-container:not(:empty)';
const VENDOR_LIMIT_MS = 4000;

/** The bank's own campaign, when the engagement vendor has none to show in time. */
@Component({
  selector: 'app-campaign',
  templateUrl: './campaign-component.html',
  styleUrl: './campaign-component.scss',
})
export class CampaignComponent {
  private readonly storage = inject(StorageService);

  readonly opened = output<void>();

  protected readonly vendor = inject(SyneriseService);
  protected readonly isSyneriseLoading = signal(true);
  protected readonly isSyneriseTimeout = signal(false);
  /** Without one there is a drawing. */
  protected readonly defaultSliderImg = signal<string | undefined>(undefined);

  constructor() {
    void this.readPicture();
    void inject(FirebaseService)
      .queryInitConfig()
      .then(() => this.readPicture());

    const observer = new MutationObserver(() => {
      if (document.querySelector(VENDOR_CAMPAIGNS)) stopWaiting();
    });
    const timer = setTimeout(() => {
      this.isSyneriseTimeout.set(true);
      stopWaiting();
    }, VENDOR_LIMIT_MS);
    const stopWaiting = () => {
      observer.disconnect();
      clearTimeout(timer);
      this.isSyneriseLoading.set(false);
    };
    observer.observe(document, { childList: true, subtree: true });
    inject(DestroyRef).onDestroy(stopWaiting);
  }

  private async readPicture(): Promise<void> {
    const settings = await this.storage.get<{ urlSliderImage?: string }>('synerise');
    this.defaultSliderImg.set(settings?.urlSliderImage);
  }
}
