import { inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import type { WidgetResult } from '@app/authorization/widget/authorization-widget';
import type { AnalyticsEventEntry } from '@app/core/analytics/events/analytics-event-entry';
import type { CardProduct } from '@app/core/data/credit-products';
import { AlertService } from '@app/shared/alert/alert-service';
import { ModalService } from '@app/shared/modal/modal-service';
import { DatacardService } from './datacard-service';

/** Opens the view of a card's data. */
@Service()
export class CardDataModalService {
  private readonly alerts = inject(AlertService);
  private readonly modals = inject(ModalService);
  private readonly datacard = inject(DatacardService);
  private readonly router = inject(Router);

  /** Until the view has closed: nobody needs two. */
  readonly opening = signal(false);

  /** The event goes out once the view is there. */
  async open(card: Pick<CardProduct, 'keyCard' | 'cardNumber'>, opened?: AnalyticsEventEntry): Promise<void> {
    this.opening.set(true);
    try {
      await this.show({ keyCard: card.keyCard, originalCardNumber: card.cardNumber, opened });
    } catch {
      void this.alerts
        .openErrorAlert(this.router.url)
        .then((again) => (again ? this.open(card, opened) : undefined));
    } finally {
      this.opening.set(false);
    }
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
