import {
  afterRenderEffect,
  Component,
  computed,
  contentChild,
  ElementRef,
  inject,
  input,
  signal,
} from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { PrivateDirective } from '@app/core/analytics/private-directive';

let count = 0;

/**
 * A labelled control, with what is wrong with it. Put any native control into it; bound to a signal form it shows the
 * form's own message once the customer has left the field.
 */
@Component({
  selector: 'app-field',
  hostDirectives: [PrivateDirective],
  host: { '[class.invalid]': 'invalid()' },
  template: `
    <div class="head">
      <label [for]="controlId()">
        {{ label() }}
        @if (note()) {
          <span>{{ note() }}</span>
        }
      </label>
      <ng-content select="app-simple-tooltip, .beside-label" />
    </div>
    <ng-content />
    @if (problem(); as text) {
      <p [id]="noteId" role="alert">{{ text }}</p>
    } @else if (hint()) {
      <p [id]="noteId" class="hint">{{ hint() }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .head {
      display: flex;
      align-items: center;
      margin-bottom: 9px;
    }
    label {
      font: var(--type-small);
      font-weight: 600;
    }
    span {
      color: var(--color-hint);
      font-weight: 500;
    }
    p {
      /* Takes its baseline away: fields side by side go by their controls. */
      contain: layout;
      margin-top: 5px;
      color: var(--color-error-text);
      font: var(--type-small);
    }
    .hint {
      color: var(--color-hint);
      text-align: right;
    }
    :host(.invalid) label {
      color: var(--color-error-text);
    }
  `,
})
export class FieldComponent {
  readonly label = input.required<string>();
  /** Belongs to the label, in a lower voice. */
  readonly note = input('');
  readonly hint = input('');
  /** For what the form itself can't know, such as an answer of the bank. */
  readonly error = input('');
  /** Marks the control alone: what is wrong stands elsewhere on the page. */
  readonly wrong = input(false);

  private readonly bound = contentChild(FormField);

  protected readonly controlId = signal(`field-${count++}`);
  protected readonly noteId = `${this.controlId()}-note`;
  protected readonly problem = computed(() => {
    const state = this.bound()?.state();
    return this.error() || (state?.touched() && state.errors().find(({ message }) => message)?.message) || '';
  });
  /** Never by colour alone: a field that is only left empty may have no words for it. */
  readonly invalid = computed(() => this.wrong() || !!this.problem());

  constructor() {
    const host: HTMLElement = inject(ElementRef).nativeElement;
    afterRenderEffect(() => {
      const control = host.querySelector('input, select, textarea');
      if (!control) return;
      control.id ||= this.controlId();
      this.controlId.set(control.id);
      control.setAttribute('aria-invalid', String(this.invalid()));
      if (this.problem() || this.hint()) control.setAttribute('aria-describedby', this.noteId);
      else control.removeAttribute('aria-describedby');
    });
  }
}
