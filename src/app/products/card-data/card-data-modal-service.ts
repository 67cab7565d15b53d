import { inject, Service } from '@angular/core';
import type { WidgetResult } from '@app/authorization/widget/widget-auth-component';
import type { CardProduct } from '@app/core/data/credit-products';
import { ModalService } from '@app/shared/modal/modal-service';
import { DatacardService } from './datacard-service';

/** Opens the view of a card's data. */
@Service()
export class CardDataModalService {
  private readonly modals = inject(ModalService);
  private readonly datacard = inject(DatacardService);

  open({ keyCard, cardNumber }: Pick<CardProduct, 'keyCard' | 'cardNumber'>): Promise<void> {
    return this.show({ keyCard, originalCardNumber: cardNumber });
  }

  /** Goes on with the reveal that the customer has decided on with Kelvo, on this phone. */
  resume(decision: WidgetResult): Promise<void> {
    const { keyCard, originalCardNumber } = this.datacard.reveal ?? { keyCard: '', originalCardNumber: '' };
    return this.show({ keyCard, originalCardNumber, decision });
  }

  private async show(inputs: Record<string, unknown>): Promise<void> {
    const { DigitalCardModalComponent } = await import('./digital-card-modal-component');
    await this.modals.show(DigitalCardModalComponent, 'Ver Tarjeta Digital', inputs, {
      cssClass: 'digital-card-modal',
    });
  }
}
