import {
  booleanAttribute,
  Component,
  computed,
  effect,
  ElementRef,
  input,
  model,
  output,
  signal,
  viewChild,
} from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { PrivateDirective } from '@app/core/analytics/private-directive';

/** A short code, one digit to a box. One real field lies over the drawn boxes, so that phones can fill it in. */
@Component({
  selector: 'app-code-boxes',
  hostDirectives: [PrivateDirective],
  template: `
    <div aria-hidden="true" [class.masked]="masked()" [class.focused]="focused()">
      @for (digit of digits(); track $index) {
        <span [class.filled]="digit" [class.current]="$index === current()">{{ masked() ? '' : digit }}</span>
      }
    </div>
    <input
      #field
      [attr.id]="fieldId()"
      [attr.aria-invalid]="wrong() || null"
      [attr.aria-describedby]="noteId()"
      inputmode="numeric"
      [type]="masked() ? 'password' : 'text'"
      [autocomplete]="autocomplete()"
      [value]="value()"
      [readOnly]="disabled()"
      [attr.aria-disabled]="disabled() || null"
      (keydown)="keepCaretAtEnd()"
      (keyup.tab)="moveCaretToEnd()"
      (keyup.shift.tab)="moveCaretToEnd()"
      (paste)="keepCaretAtEnd()"
      (input)="take(field.value)"
      (click)="expectAnother()"
      (focus)="focused.set(true); expectAnother()"
      (blur)="focused.set(false); touch.emit()"
    />
  `,
  styleUrl: './code-boxes-component.scss',
})
export class CodeBoxesComponent implements FormValueControl<string> {
  readonly value = model('');
  readonly length = input(6);
  /** Dots in place of the digits. */
  readonly masked = input(false, { transform: booleanAttribute });
  /**
   * What may be filled in. Of a field with dots, browsers believe that it takes the login's password, unless it is one
   * for codes: they would enter the password as a PIN, and offer to save the PIN in its place.
   */
  readonly autocomplete = input<'current-password' | 'new-password' | 'one-time-code'>('one-time-code');
  /** The field takes no digits then, but keeps the focus. */
  readonly disabled = input(false);
  /** Closes the phone's keyboard after the last digit. Where a button ends the page, it comes back then. */
  readonly closesKeyboard = input(false, { transform: booleanAttribute });
  /** For pages without an `app-field`, which does all three. */
  readonly fieldId = input<string>();
  readonly noteId = input<string | null>(null);
  readonly wrong = input(false);
  readonly touch = output<void>();

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected readonly focused = signal(false);
  protected readonly digits = computed(() =>
    Array.from({ length: this.length() }, (_, i) => this.value()[i] ?? ''),
  );
  protected readonly current = computed(() => Math.min(this.value().length, this.length() - 1));

  private expectsAnother = false;

  constructor() {
    // Whoever has tried a code in vain may still be in the field.
    effect(() => {
      if (this.disabled()) this.expectAnother();
    });
  }

  focus(): void {
    this.field().nativeElement.focus();
    this.expectAnother();
  }

  /** Whoever comes back to a full code, or reads that it is wrong, types another one, and deletes no dots before. */
  expectAnother(): void {
    this.expectsAnother = true;
  }

  /** The boxes show no caret, so it must not stay where a tap has put it. */
  protected keepCaretAtEnd(): void {
    const { selectionStart, selectionEnd, value } = this.field().nativeElement;
    // Where it stands there already, Firefox would report a move, and have the field read out after the customer has left it.
    if (selectionStart === selectionEnd && selectionEnd !== value.length) this.moveCaretToEnd();
  }

  /** The Tab key selects what is there, which the boxes don't show: the next digit would take the place of all. */
  protected moveCaretToEnd(): void {
    const { value } = this.field().nativeElement;
    this.field().nativeElement.setSelectionRange(value.length, value.length);
  }

  protected take(text: string): void {
    const old = this.value();
    // Firefox doesn't know fields for codes, and enters the password all the same. Nobody is in the field then.
    const isStray = this.masked() && this.autocomplete() === 'one-time-code' && !this.focused();
    const digits = isStray ? old : text.replace(/\D/g, '');
    const added = digits.startsWith(old) ? digits.slice(old.length) : '';
    // In a row, a digit too many is a slip.
    const isAnother = added.length >= this.length() || (this.expectsAnother && old.length === this.length());
    const code = ((isAnother && added) || digits).slice(0, this.length());
    if (code !== old) this.expectsAnother = false;
    // The binding is quiet when the value stays the same, and would leave a letter in the field.
    this.field().nativeElement.value = code;
    this.value.set(code);
    if (this.closesKeyboard() && code.length === this.length()) this.field().nativeElement.blur();
  }
}
