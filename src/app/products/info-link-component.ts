import { Component, effect, inject, input, resource, untracked } from '@angular/core';
import { RouterLink } from '@angular/router';
import { getInfoLinkConfig, type InformationLinks } from '@app/core/cloud/configured-texts';
import { StorageService } from '@app/core/phone/storage-service';
import { InfoLinkConstants } from './info-link-constants';

/** What the bank has to say about a kind of product, such as its rates: a page of the app, or one of the web. */
@Component({
  selector: 'app-info-link',
  imports: [RouterLink],
  template: `
    @let link = config.hasValue() ? config.value() : null;
    @if (link?.isVisible) {
      @if (link?.goTo === 'PAGE') {
        <a class="action i-info-pink" replaceUrl [routerLink]="'/' + link?.url">{{ link?.infoText }}</a>
      } @else {
        <a class="action i-info-pink" target="_blank" rel="noopener" [href]="link?.url">{{
          link?.infoText
        }}</a>
      }
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    a {
      color: var(--color-text);
      font: var(--type-small);
    }
  `,
})
export class InfoLinkComponent {
  private readonly storage = inject(StorageService);

  readonly product = input.required<string>();
  /** For a product without a link of its own. */
  readonly general = input.required<string>();
  /** Number of the page's visit: the cloud may have another link by the next. */
  readonly visit = input<number>();

  protected readonly config = resource({
    loader: async () =>
      getInfoLinkConfig(
        await this.storage.get<InformationLinks>('InformationLinks'),
        this.product(),
        this.general(),
        InfoLinkConstants.INFO_LINK_SECTION_ACCOUNTS,
      ),
  });

  constructor() {
    effect(() => {
      this.visit();
      // The link stays meanwhile.
      untracked(() => this.config.reload());
    });
  }
}
