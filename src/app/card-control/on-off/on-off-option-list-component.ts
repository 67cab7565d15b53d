import { Component, computed, input, model } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import type { CardButtonData } from './card-button-data';
import {
  CARD_RESTRICTIONS,
  CARD_STATUS_ITEM,
  type CardRestriction,
  type CardState,
  switchItem,
} from './card-restriction';
import { GenericSwitchControlComponent } from './generic-switch-control-component';

/** A card and its services, each with a switch. Nothing changes at the bank before the customer saves. */
@Component({
  selector: 'app-on-off-option-list',
  imports: [GenericSwitchControlComponent, HideTextPipe, PrivateDirective],
  templateUrl: './on-off-option-list-component.html',
  styleUrl: './on-off-option-list-component.scss',
})
export class OnOffOptionListComponent {
  readonly dataCardSelected = input.required<CardButtonData>();
  readonly state = model.required<CardState>();

  protected readonly card = CARD_STATUS_ITEM;
  protected readonly services = CARD_RESTRICTIONS;
  protected readonly isOn = computed(() => this.state()[CARD_STATUS_ITEM.label]);

  protected switch(item: CardRestriction, active: boolean): void {
    this.state.update((state) => switchItem(state, item, active));
  }
}
