import { Component, input, model } from '@angular/core';
import type { CardRestriction } from './card-restriction';

/** One switch, with what it is doing and what another tap would do. */
@Component({
  selector: 'app-generic-switch-control',
  template: `
    @let item = data();
    <label>
      <span>
        <b>{{ item.title }}</b>
        <span class="state" [class.on]="active()">{{ active() ? item.textOn : item.textOff }}</span>
      </span>
      <input
        #box
        type="checkbox"
        role="switch"
        class="switch"
        [checked]="active()"
        [attr.aria-describedby]="item.label"
        (change)="active.set(box.checked)"
      />
    </label>
    <p [id]="item.label">{{ words()[active() ? 0 : 1] }}{{ item.text }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
      padding: var(--space-4) 0;
    }
    label {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--space-4);
      cursor: pointer;
    }
    b {
      display: block;
      font: var(--type-strong);
    }
    .state,
    p {
      color: var(--color-text);
      font: var(--type-small);
    }
    .on {
      color: var(--color-plum);
      font-weight: 600;
    }
  `,
})
export class GenericSwitchControlComponent {
  readonly data = input.required<CardRestriction>();
  /** Begin the text while the switch is on, and while it is off. */
  readonly words = input(['Desactiva', 'Activa']);
  readonly active = model.required<boolean>();
}
