import { Component, inject, input, resource } from '@angular/core';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { CardImageComponent } from './card-image-component';
import { OfferedAccountsService } from './offered-accounts-service';

/** The accounts on offer, as soon as the bank has named them. */
@Component({
  selector: 'app-offer-list',
  imports: [CardImageComponent, RetryComponent, ZelmarLoaderComponent],
  template: `
    @if (offers.isLoading()) {
      <app-zelmar-loader size="big" />
    } @else if (offers.error()) {
      <app-retry what="las ofertas" (retry)="offers.reload()" />
    } @else {
      @for (offer of offers.value(); track offer.opening.accountCode) {
        <app-card-image [cardInfo]="offer" />
      } @empty {
        <p>Por ahora no hay cuentas que puedas abrir en línea.</p>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }
    p {
      color: var(--color-text);
    }
    @media (min-width: 769px) {
      :host {
        grid-template-columns: repeat(auto-fill, minmax(280px, 1fr));
        gap: var(--space-6);
      }
      app-zelmar-loader,
      app-retry,
      p {
        grid-column: 1 / -1;
      }
    }
  `,
})
export class OfferListComponent {
  private readonly accounts = inject(OfferedAccountsService);

  /** Shows the accounts with these codes alone. */
  readonly codes = input<readonly string[]>();
  /** Offers are asked for anew at each. */
  readonly visit = input.required<number | undefined>();

  protected readonly offers = resource({
    params: () => (this.visit() ? { codes: this.codes() } : undefined),
    loader: ({ params }) => this.accounts.getOffers(params.codes),
  });
}
