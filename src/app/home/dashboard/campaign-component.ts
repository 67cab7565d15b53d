import { Component, DestroyRef, inject, input, linkedSignal, output, signal } from '@angular/core';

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
  /** The campaign's picture. Without one there is a drawing. */
  readonly defaultSliderImg = input<string>();
  readonly opened = output<void>();

  protected readonly picture = linkedSignal(this.defaultSliderImg);
  protected readonly isSyneriseLoading = signal(true);
  protected readonly isSyneriseTimeout = signal(false);

  constructor() {
    const observer = new MutationObserver(() => {
      if (document.querySelector(VENDOR_CAMPAIGNS)) stopWaiting();
    });
    const timer = setTimeout(() => {
      stopWaiting();
      this.isSyneriseTimeout.set(true);
    }, VENDOR_LIMIT_MS);
    const stopWaiting = () => {
      observer.disconnect();
      clearTimeout(timer);
      this.isSyneriseLoading.set(false);
    };
    observer.observe(document, { childList: true, subtree: true });
    inject(DestroyRef).onDestroy(stopWaiting);
  }
}
