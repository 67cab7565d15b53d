import { Component, input, model } from '@angular/core';
import { OpenAccountConstants } from '../open-account-constants';

const { ANSWER_NO, ANSWER_YES } = OpenAccountConstants;
export type Answer = typeof ANSWER_NO | typeof ANSWER_YES;

/** No or yes, to what the customer swears. */
@Component({
  selector: 'app-answer-tiles',
  template: `
    @for (answer of answers; track answer) {
      <label>
        <input type="radio" [name]="name()" [checked]="chosen() === answer" (change)="chosen.set(answer)" />
        {{ answer }}
      </label>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
    }
    label {
      flex: 1;
      display: flex;
      align-items: center;
      gap: var(--space-3);
      box-sizing: border-box;
      min-height: 48px;
      padding: 0 var(--space-4);
      border: 1px solid var(--color-field-line);
      border-radius: var(--radius-control);
      font: var(--type-strong);
      cursor: pointer;
    }
    label:has(:checked) {
      border-color: var(--color-primary);
      box-shadow: inset 0 0 0 1px var(--color-primary);
    }
    @media (min-width: 769px) {
      label {
        flex: 0 0 160px;
      }
    }
  `,
})
export class AnswerTilesComponent {
  readonly name = input.required<string>();
  /** Empty until the customer has answered. */
  readonly chosen = model.required<Answer | ''>();

  protected readonly answers: Answer[] = [ANSWER_NO, ANSWER_YES];
}
