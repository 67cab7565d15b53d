import { Component, computed, inject, linkedSignal, resource, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthService } from '@app/core/auth/auth-service';
import { AppConstants } from '@app/core/constants/app-constants';
import { RouteConstants } from '@app/core/constants/route-constants';
import { type CardProduct, isAdditional } from '@app/core/data/credit-products';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { navigationState } from '@app/core/utils/navigation-state';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { CardChange } from './card-change';
import {
  CARD_RESTRICTIONS,
  CARD_STATUS_ITEM,
  type CardRestriction,
  type CardState,
  switchItem,
} from './card-restriction';
import { CardNameComponent } from './card-name-component';
import { GenericSwitchControlComponent } from './generic-switch-control-component';
import { OnOffRestrictionService } from './on-off-restriction-service';

/** Whether a switch is on or off, the page says in its own words. */
const unsaid = { textOn: '', textOff: '' };

/** One card's switches, saved without an approval: nothing that customers reach may lead here. */
@Component({
  selector: 'app-on-off-cards-details',
  imports: [
    BusyDirective,
    CardNameComponent,
    GenericBottomSheetControlComponent,
    GenericSwitchControlComponent,
    GlobalHeaderComponent,
    IonContent,
    RetryComponent,
    ZelmarLoaderComponent,
  ],
  templateUrl: './on-off-cards-details-page.html',
  styleUrl: './on-off-cards-details-page.scss',
})
export class OnOffCardsDetailsPage {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly offers = inject(RuoffersService);
  private readonly service = inject(OnOffRestrictionService);

  protected readonly product = navigationState<CardProduct>()!;
  protected readonly isAdditional = isAdditional(this.product);
  private readonly request = {
    sessionId: this.product.keyCard,
    cardNumber: this.product.cardNumberPayment.slice(-4),
    userId: inject(AuthService).getUserIdToken()!,
  };

  protected readonly held = resource({ loader: () => this.service.getCardState(this.request) });
  /** What the bank has not taken can be saved again. */
  protected readonly wanted = linkedSignal<CardState | undefined, CardState | undefined>({
    source: () => (this.held.hasValue() ? this.held.value() : undefined),
    computation: (held, previous) => held && (previous?.value ?? held),
  });
  protected readonly change = computed(() => {
    const wanted = this.wanted();
    const change = wanted && new CardChange(this.held.value()!, wanted);
    return change?.items.length ? change : undefined;
  });
  protected readonly saving = signal(false);

  protected readonly card = computed(() => {
    const title = `Tarjeta ${this.wanted()?.ESTADO_TARJETA ? 'ON' : 'OFF'}`;
    return { ...CARD_STATUS_ITEM, ...unsaid, title, text: '' };
  });
  protected readonly services = CARD_RESTRICTIONS.map((item) => ({ ...item, ...unsaid }));

  protected switch(item: CardRestriction, active: boolean): void {
    this.wanted.update((state) => state && switchItem(state, item, active));
  }

  protected async showCancelModal(): Promise<void> {
    if (this.change()) {
      const answer = await this.modals.open(UNSAVED_CHANGES);
      if (answer === AppConstants.MODAL_PRIMARY_PRESSED) return this.updateChanges();
      if (answer !== AppConstants.MODAL_SECONDARY_PRESSED) return;
    }
    await this.navigation.navigateBack(`/${RouteConstants.HOME}`);
  }

  protected async updateChanges(): Promise<void> {
    const change = this.change()!;
    const { after, pastValues } = change;
    this.saving.set(true);
    try {
      const missing = await change.apply({
        services: () =>
          this.service.updateRestrictions({
            ...this.request,
            restrictions: CARD_RESTRICTIONS.map(({ label }) => ({
              label,
              value: after[label],
              description: '',
            })),
            isCardBlockChanged: change.ofCard,
            // The other way round than for an approved change.
            pastValues: {
              temporaryBlock: pastValues.temporaryBlockPresent,
              temporaryBlockPresent: pastValues.temporaryBlock,
            },
          }),
        card: () => this.service.updateTemporaryBlock({ ...this.request, cardActive: after.ESTADO_TARJETA }),
      });
      await this.modals.open(describeOutcome(change, missing));
    } catch {
      await this.modals.open(NOTHING_SAVED);
    }
    this.saving.set(false);
    this.held.reload();
    void this.offers.refreshRuoOffers();
  }
}

const UNSAVED_CHANGES: ModalOptions = {
  message:
    'No has guardado los cambios que has realizado. ¿Estás seguro que deseas salir sin aplicar los cambios?',
  primaryButtonText: 'Guardar cambios',
  secondaryButtonText: 'Salir',
  icon: 'i-alert-purple',
};

const NOTHING_SAVED: ModalOptions = {
  title: '¡Ups! ocurrió un error',
  message: 'No pudimos aplicar los cambios.',
  primaryButtonText: 'Volver',
  icon: 'i-alert-purple',
};

function describeOutcome({ items }: CardChange, missing: CardRestriction[]): ModalOptions {
  if (!missing.length) {
    const message = 'Haz guardado los cambios con éxito';
    return { message, primaryButtonText: 'Aceptar', icon: 'i-check-purple' };
  }
  if (missing.length === items.length) return NOTHING_SAVED;
  const rows = [CARD_STATUS_ITEM, ...CARD_RESTRICTIONS].map((item) => {
    const icon = missing.includes(item) ? 'i-purple-close' : 'i-purple-check';
    return `<li class="${icon}">${item.title_save}</li>`;
  });
  return {
    title: 'Importante',
    message: `Solo los siguientes cambios se guardaron correctamente. Para guardar los cambios pendientes, por favor, inténtalo nuevamente.<ul>${rows.join('')}</ul>`,
    primaryButtonText: 'Aceptar',
    icon: '',
  };
}
