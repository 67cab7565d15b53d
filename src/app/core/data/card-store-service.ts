import { Service, signal } from '@angular/core';
import { onSessionEnd } from '@app/core/session/session-end';
import type { CreditCardDetail } from './credit-products';

/** The credit card whose figures home shows first, for pages that work on that card. */
@Service()
export class CardStoreService {
  private readonly dataCrediCard = signal<CreditCardDetail | undefined>(undefined);
  readonly getCardProduct = this.dataCrediCard.asReadonly();

  constructor() {
    onSessionEnd(() => this.dataCrediCard.set(undefined));
  }

  setCardProduct(detail: CreditCardDetail): void {
    this.dataCrediCard.set(detail);
  }
}
