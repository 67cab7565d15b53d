import { Component, computed, inject, input, linkedSignal, resource, signal } from '@angular/core';
import { AuthService } from '@app/core/session/auth-service';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ModalService } from '@app/shared/modal/modal-service';
import type { CardButtonData } from './card-button-data';
import { CardChange } from './card-change';
import { CARD_RESTRICTIONS, CARD_STATUS_ITEM, type CardRestriction } from './card-restriction';
import { OnOffOptionListComponent } from './on-off-option-list-component';
import { OnOffRestrictionService } from './on-off-restriction-service';

/** One card's switches, saved without an approval: nothing that customers reach may show it. */
@Component({
  selector: 'app-on-off-cards-details',
  imports: [BusyDirective, OnOffOptionListComponent],
  template: `
    @if (wanted(); as state) {
      <app-on-off-option-list
        [inert]="saving()"
        [dataCardSelected]="card()"
        [state]="state"
        (stateChange)="wanted.set($event)"
      />
      <button
        type="button"
        class="brand-button"
        [disabled]="!change().items.length"
        [busy]="saving()"
        (click)="updateChanges()"
      >
        Guardar cambios
      </button>
    } @else if (held.error()) {
      <p class="empty i-card">
        Ocurrió un error al cargar la información,
        <button type="button" class="link" (click)="held.reload()">¿reintentar?</button>
      </p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class OnOffCardsDetailsComponent {
  private readonly auth = inject(AuthService);
  private readonly modals = inject(ModalService);
  private readonly service = inject(OnOffRestrictionService);

  readonly card = input.required<CardButtonData>();

  private readonly request = computed(() => ({
    sessionId: this.card().key,
    cardNumber: this.card().subtitle.slice(-4),
    userId: this.auth.getUserIdToken()!,
  }));
  protected readonly held = resource({
    params: () => this.request(),
    loader: ({ params }) => this.service.getCardState(params),
  });
  protected readonly wanted = linkedSignal(() => (this.held.hasValue() ? this.held.value() : undefined));
  protected readonly change = computed(() => new CardChange(this.held.value()!, this.wanted()!));
  protected readonly saving = signal(false);

  protected async updateChanges(): Promise<void> {
    const change = this.change();
    const { after, pastValues } = change;
    const request = this.request();
    this.saving.set(true);
    try {
      const missing = await change.apply({
        services: () =>
          this.service.updateRestrictions({
            ...request,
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
        card: () => this.service.updateTemporaryBlock({ ...request, cardActive: after.ESTADO_TARJETA }),
      });
      await this.modals.open(describeOutcome(change, missing));
    } catch {
      await this.modals.open(NOTHING_SAVED);
    }
    this.saving.set(false);
    this.held.reload();
  }
}

const NOTHING_SAVED = {
  title: '¡Ups! ocurrió un error',
  message: 'No pudimos aplicar los cambios.',
  primaryButtonText: 'Volver',
  icon: 'i-alert-purple',
};

function describeOutcome({ items }: CardChange, missing: CardRestriction[]) {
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
