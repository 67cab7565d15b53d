import { Component, input, model } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';

export interface Segment {
  label: string;
  value: string;
}

let count = 0;

/** A choice between two, such as the kind of document. The first one stands until the customer chooses. */
@Component({
  selector: 'app-switch-button',
  host: { role: 'radiogroup' },
  template: `
    @for (segment of [firstSegment(), secondSegment()]; track segment.value) {
      <label>
        <input
          type="radio"
          class="visually-hidden"
          [name]="group"
          [id]="segment.value"
          [checked]="segment.value === (value() || firstSegment().value)"
          [disabled]="disabled()"
          (change)="value.set(segment.value)"
        />
        {{ segment.label }}
      </label>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      box-sizing: border-box;
      min-height: 48px;
      padding: 2px;
      border-radius: var(--radius-control);
      background: #e7e3ec;
    }
    label {
      flex: 1;
      position: relative;
      display: grid;
      place-items: center;
      padding: var(--space-1);
      border-radius: var(--radius-control);
      color: var(--color-silver-strong);
      font: var(--type-control);
      text-align: center;
      cursor: pointer;
      transition: background var(--motion-fast);
    }
    label:has(:checked) {
      background: var(--color-white);
      box-shadow: var(--shadow-rest);
      color: var(--color-primary);
      // Seen in high contrast alone, which paints no grounds.
      outline: 1px solid transparent;
    }
    label:has(:focus-visible) {
      outline: 3px solid var(--color-lilac);
      outline-offset: 2px;
    }
  `,
})
export class SwitchButtonComponent implements FormValueControl<string> {
  readonly firstSegment = input.required<Segment>();
  readonly secondSegment = input.required<Segment>();
  readonly value = model('');
  readonly disabled = input(false);

  protected readonly group = `switch-${count++}`;
}
