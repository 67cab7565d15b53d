import { inject, Injector, Service } from '@angular/core';
import type { WidgetResult } from '@app/authorization/widget/widget-auth-component';
import type { CardProduct } from '@app/core/data/credit-products';
import { DatacardService, type Reveal } from './datacard-service';

/** Opens the view of a card's data. */
@Service()
export class CardDataModalService {
  private readonly injector = inject(Injector);
  private readonly datacard = inject(DatacardService);

  /** Resolves as soon as the modal is on screen. */
  open({ keyCard, cardNumber }: Pick<CardProduct, 'keyCard' | 'cardNumber'>): Promise<void> {
    return this.present({ keyCard, originalCardNumber: cardNumber });
  }

  /** Goes on with the reveal that the customer has decided on with Kelvo, on this phone. */
  resume(decision: WidgetResult): Promise<void> {
    const { keyCard = '', originalCardNumber = '' } = this.datacard.reveal ?? ({} as Partial<Reveal>);
    return this.present({ keyCard, originalCardNumber, decision });
  }

  private async present(componentProps: object): Promise<void> {
    const [{ ModalController }, { DigitalCardModalComponent }] = await Promise.all([
      import('@app/shared/modal/modal-controller'),
      import('./digital-card-modal-component'),
    ]);
    const modal = await this.injector.get(ModalController).create({
      component: DigitalCardModalComponent,
      componentProps,
      cssClass: 'digital-card-modal',
      htmlAttributes: { 'aria-label': 'Ver Tarjeta Digital' },
    });
    await modal.present();
  }
}
