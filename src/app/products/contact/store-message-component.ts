import { Component, input } from '@angular/core';

/** Tells a phone's owner where more of their data can be changed: in a browser, that is the app. */
@Component({
  selector: 'app-store-message',
  host: { class: 'card phones-only' },
  template: `
    <p [innerHTML]="disclaimerText()"></p>
    @if (buttonDownload(); as button) {
      <a class="brand-button" [href]="button.url">{{ button.text }}</a>
    }
  `,
  styles: `
    .brand-button {
      margin-top: var(--space-4);
    }
  `,
})
export class StoreMessageComponent {
  /** HTML. */
  readonly disclaimerText = input.required<string>();
  readonly buttonDownload = input<{ text: string; url: string }>();
}
