import { Directive, effect, ElementRef, inject, input, model, numberAttribute, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { currencySymbol, formatAmount } from './format-amount';

/** More digits than this no longer fit a number exactly. */
const MAX_DIGITS = 15;

/**
 * An amount typed as on a cash register: digits enter at the right, so 1 2 3 4 reads S/ 0.01, 0.12, 1.23, 12.34.
 * `moneyInput` takes the currency code, soles when left out. An emptied field is no amount, which is not zero.
 */
@Directive({
  selector: 'input[moneyInput]',
  hostDirectives: [PrivateDirective],
  host: {
    class: 'money-field',
    inputmode: 'numeric',
    autocomplete: 'off',
    '[attr.maxlength]': 'null',
    '(beforeinput)': 'noteSelection()',
    '(input)': 'read($event)',
    '(compositionstart)': 'composing = true',
    '(compositionend)': 'composing = false; read()',
    '(focus)': 'takeFocus()',
    '(click)': 'takeTap()',
    '(blur)': 'tapped = false; touch.emit()',
  },
})
export class MoneyInputDirective implements FormValueControl<number | null> {
  private readonly field: HTMLInputElement = inject(ElementRef).nativeElement;

  readonly value = model<number | null>(null);
  readonly touch = output<void>();
  readonly currency = input('PEN', { alias: 'moneyInput', transform: (code: string) => code || 'PEN' });
  readonly numberOfDecimals = input(2);
  /** Off where the symbol stands beside the field. */
  readonly withSymbol = input(true);
  /** How long the shown text may be. The browser's own limit also counts what is replaced, and cuts a pasted amount. */
  readonly maxlength = input(Infinity, { transform: numberAttribute });

  /** Text that a keyboard is still composing must stay as it is, or the keyboard enters it twice. */
  protected composing = false;
  /** Since the focus came. */
  protected tapped = false;
  /** The customer's own amount. Any other one that stands here is the page's suggestion. */
  private typed: number | null = null;
  /** Whether the last key met a selection. */
  private hadSelection = false;
  /** An emptied field keeps showing zero; one that nobody typed in shows its placeholder. */
  private emptied = false;

  constructor() {
    effect(() => {
      const text = this.text();
      if (!this.composing) this.write(text);
    });
  }

  protected noteSelection(): void {
    this.hadSelection = this.field.selectionStart !== this.field.selectionEnd;
  }

  protected read({ inputType = '', data }: Partial<InputEvent> = {}): void {
    const caret = this.field.selectionEnd!;
    let before = digitsOf(this.field.value.slice(0, caret));
    let behind = digitsOf(this.field.value.slice(caret));
    // A comma or point that was deleted comes back: the digit beside it was meant.
    if (!this.hadSelection && before + behind === digitsOf(this.text())) {
      if (inputType.endsWith('Backward')) before = before.slice(0, -1);
      if (inputType.endsWith('Forward')) behind = behind.slice(1);
    }

    // A pasted amount takes the place of what stands there. What a keyboard composes is added to it.
    if (data && isAmount(data) && !inputType.includes('Composition')) {
      before = digitsOf(data);
      behind = '';
    }

    const digits = (before + behind).replace(/^0+/, '');
    const amount = Number(digits) / 10 ** this.numberOfDecimals();
    // An amount that the page has set may be longer, and can still be shortened.
    const longest = Math.max(this.maxlength(), this.text().length);
    if (digits.length <= MAX_DIGITS && this.text(amount).length <= longest) {
      this.emptied = !amount;
      this.typed = amount || null;
      this.value.set(this.typed);
    }
    if (this.composing) return;

    this.write(this.text());
    const position = this.field.value.search(new RegExp(`([.,]?\\d){0,${behind.length}}$`));
    this.field.setSelectionRange(position, position);
  }

  /** Whoever gives the focus may be about to select the amount. */
  protected async takeFocus(): Promise<void> {
    await null;
    this.moveCaretToEnd();
  }

  /** The first tap selects a suggested amount, as the Tab key does: the next digit begins another. */
  protected takeTap(): void {
    if (!this.tapped && this.value() !== this.typed) this.field.select();
    else this.moveCaretToEnd();
    this.tapped = true;
  }

  /** A tap lands anywhere in the amount, but the next digit belongs at its end. A selection stays. */
  private moveCaretToEnd(): void {
    const { selectionStart, selectionEnd, value } = this.field;
    if (selectionStart === selectionEnd) this.field.setSelectionRange(value.length, value.length);
  }

  /** What belongs into the field. */
  private text(amount = this.value() ?? (this.emptied ? 0 : null)): string {
    const text = formatAmount(amount, currencySymbol(this.currency()), this.numberOfDecimals());
    return this.withSymbol() ? text : text.replace(/^\D+/, '');
  }

  private write(text: string): void {
    if (this.field.value !== text) this.field.value = text;
  }
}

/** Whether a text is more than a key enters: one digit, or on some keyboards several zeros. */
function isAmount(text: string): boolean {
  return /\d/.test(text) && !/^(\d|0+)$/.test(text.trim());
}

function digitsOf(text: string): string {
  return text.replace(/\D/g, '');
}
