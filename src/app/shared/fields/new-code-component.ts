import { booleanAttribute, Component, effect, input, model, output, signal, viewChild } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { CodeBoxesComponent } from './code-boxes-component';
import { FieldComponent } from './field-component';

/** A code of six digits that the customer makes up, and may look at while doing so. */
@Component({
  selector: 'app-new-code',
  imports: [CodeBoxesComponent, FieldComponent],
  template: `
    <app-field [label]="label()" [error]="error()" [wrong]="wrong()">
      <button
        type="button"
        class="beside-label"
        [class]="[visible() ? 'i-eye-slash' : 'i-eye', named() ? 'link' : 'icon-button']"
        [attr.aria-label]="visible() ? 'Ocultar los dígitos' : 'Mostrar los dígitos'"
        (click)="visible.set(!visible())"
      >
        @if (named()) {
          {{ visible() ? 'Ocultar' : 'Mostrar' }}
        }
      </button>
      <app-code-boxes
        [autocomplete]="autocomplete()"
        [masked]="!visible()"
        [(value)]="value"
        [disabled]="disabled()"
        [closesKeyboard]="closesKeyboard()"
        (paste)="$event.preventDefault()"
        (touch)="touch.emit()"
      />
    </app-field>
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      margin: -13px -11px -13px auto;
      color: var(--color-primary);
    }
    .link {
      margin-right: 0;
      font: var(--type-small);
      font-weight: 600;
    }
  `,
})
export class NewCodeComponent implements FormValueControl<string> {
  readonly label = input.required<string>();
  readonly error = input('');
  /** Marks the boxes alone: what is wrong stands elsewhere on the page. */
  readonly wrong = input(false, { transform: booleanAttribute });
  /** The eye says what it does. */
  readonly named = input(false, { transform: booleanAttribute });
  readonly autocomplete = input<'new-password' | 'one-time-code'>('one-time-code');
  readonly closesKeyboard = input(false, { transform: booleanAttribute });
  readonly value = model('');
  readonly disabled = input(false);
  readonly touch = output<void>();

  protected readonly visible = signal(false);
  private readonly boxes = viewChild.required(CodeBoxesComponent);

  constructor() {
    // It may be judged while the customer is still in it.
    effect(() => {
      if (this.error() || this.wrong()) this.boxes().expectAnother();
    });
  }

  focus(): void {
    this.boxes().focus();
  }
}
