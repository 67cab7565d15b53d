import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { form, FormField, required } from '@angular/forms/signals';
import { formatAmount } from './format-amount';
import { MoneyInputDirective } from './money-input-directive';
import { TruncateDecimalsPipe } from './truncate-decimals-pipe';

@Component({
  imports: [FormField, MoneyInputDirective],
  template: `
    <input
      maxlength="15"
      [formField]="form.amount"
      [moneyInput]="currency()"
      [numberOfDecimals]="decimals()"
    />
  `,
})
class MoneyForm {
  readonly model = signal<{ amount: number | null }>({ amount: null });
  readonly form = form(this.model, ({ amount }) => required(amount));
  readonly currency = signal('PEN');
  readonly decimals = signal(2);
}

async function open() {
  const fixture = TestBed.createComponent(MoneyForm);
  await fixture.whenStable();
  const page = fixture.componentInstance;
  const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
  /** What a keyboard does: it replaces the selection, then tells. */
  const enter = async (text: string, from = field.value.length, to = from) => {
    field.setRangeText(text, from, to, 'end');
    field.dispatchEvent(new InputEvent('input', { data: text, bubbles: true }));
    await fixture.whenStable();
    return field.value;
  };
  return {
    fixture,
    page,
    field,
    enter,
    backspace: () => enter('', field.value.length - 1, field.value.length),
  };
}

describe('an amount field', () => {
  it.each([
    ['PEN', 2, ['S/ 0.01', 'S/ 0.12', 'S/ 1.23', 'S/ 12.34'], 12.34],
    ['USD', 2, ['$ 0.01', '$ 0.12', '$ 1.23', '$ 12.34'], 12.34],
    ['PEN', 0, ['S/ 1', 'S/ 12', 'S/ 123', 'S/ 1,234'], 1234],
  ])('fills from the right in %s with %i decimals', async (currency, decimals, shown, amount) => {
    const { fixture, page, enter } = await open();
    page.currency.set(currency);
    page.decimals.set(decimals);
    await fixture.whenStable();
    const texts = [];
    for (const digit of '1234') texts.push(await enter(digit));
    expect(texts).toEqual(shown);
    expect(page.model().amount).toBe(amount);
  });

  it.each([
    ['S/ 1,234.56', 'S/ 1,234.56', 1234.56],
    ['cien', 'S/ 0.00', null],
    ['-٥5', 'S/ 0.05', 0.05],
    ['9'.repeat(30), '', null],
  ])('reads the digits of a pasted %s', async (pasted, shown, amount) => {
    const { page, enter } = await open();
    expect(await enter(pasted)).toBe(shown);
    expect(page.model().amount).toBe(amount);
  });

  it.each([
    ['', 'S/ 9,999,999.99', 'S/ 9,999,999.99|'],
    ['', 'S/ 10,000,000.00', '|'],
    ['S/ 12.34|', 'S/ 350.20', 'S/ 350.20|'],
    ['S/ 1|2.34', 'S/ 0.00', 'S/ 0.00|'],
    ['S/ 12.34|', 'S/ 10,000,000.00', 'S/ 12.34|'],
    ['S/ 12.34|', '00', 'S/ 1,234.00|'],
    ['S/ 9,999,9|99.99', '1', 'S/ 9,999,9|99.99'],
  ])('that holds "%s" and gets %s holds "%s"', async (before, entered, after) => {
    const { fixture, page, field, enter } = await open();
    const amountOf = (text: string) => Number(text.replace(/[^\d.]/g, '')) || null;
    page.model.set({ amount: amountOf(before) });
    await fixture.whenStable();
    await enter(entered, Math.max(before.indexOf('|'), 0));
    const caret = field.selectionStart!;
    expect(`${field.value.slice(0, caret)}|${field.value.slice(caret)}`).toBe(after);
    expect(page.model().amount).toBe(amountOf(after));
  });

  it('holds no amount once it is emptied', async () => {
    const { page, enter, backspace } = await open();
    await enter('5');
    expect(page.form().valid()).toBe(true);
    expect(await backspace()).toBe('S/ 0.00');
    expect(page.model().amount).toBeNull();
    expect(page.form().valid()).toBe(false);
    expect(await enter('7')).toBe('S/ 0.07');
  });

  it('follows the page: its amounts, its currency, its reset', async () => {
    const { fixture, page, field } = await open();
    const shown = async () => (await fixture.whenStable(), field.value);
    expect(await shown()).toBe('');
    page.model.set({ amount: 1234.5 });
    expect(await shown()).toBe('S/ 1,234.50');
    page.currency.set('USD');
    expect(await shown()).toBe('$ 1,234.50');
    page.model.set({ amount: null });
    expect(await shown()).toBe('');
  });

  it.each([
    ['S/ 1,2', 'S/ 1,23', 'S/ 1,29'],
    ['', '', 'S/ 9'],
  ])('keeps the caret behind a digit that was entered after "%s"', async (before, until, shown) => {
    const { page, field, enter } = await open();
    page.model.set({ amount: 1234.56 });
    await enter('');
    await enter('9', before.length, until.length);
    expect(field.value.slice(0, field.selectionStart!)).toBe(shown);
  });

  it.each([
    [2, 'S/ 1,234|.99', 'Backspace', 'S/ 123|.99'],
    [2, 'S/ 1,234.|99', 'Backspace', 'S/ 123|.99'],
    [2, 'S/ 1,|234.99', 'Backspace', 'S/ |234.99'],
    [2, 'S/ |1,234.99', 'Backspace', 'S/ |1,234.99'],
    [2, 'S/ 0.|05', 'Backspace', 'S/ 0|.05'],
    [0, 'S/ 1,|234', 'Backspace', 'S/ |234'],
    [2, 'S/ 1|,234.99', 'Delete', 'S/ 1|34.99'],
    [2, '|S/ 1,234.99', 'Delete', 'S/ |234.99'],
    [0, 'S/ 1|,234', 'Delete', 'S/ 1|34'],
    // The page may suggest more than the field takes.
    [2, 'S/ 123,456,789.00|', 'Backspace', 'S/ 12,345,678.90|'],
    [2, 'S/ 1[,]234.99', 'Backspace', 'S/ 1|,234.99'],
    [2, 'S/ 1,[234].99', 'Delete', 'S/ 1|.99'],
  ])('with %i decimals, %s and %s make %s', async (decimals, before, key, after) => {
    const { fixture, page, field } = await open();
    const amountOf = (text: string) => Number(text.replace(/[^\d.]/g, ''));
    page.decimals.set(decimals);
    page.model.set({ amount: amountOf(before) });
    await fixture.whenStable();
    const isBack = key === 'Backspace';
    const [start, end] = before.includes('|')
      ? [before.indexOf('|'), before.indexOf('|')]
      : [before.indexOf('['), before.indexOf(']') - 1];
    field.setSelectionRange(start, end);
    field.dispatchEvent(new InputEvent('beforeinput'));
    if (start < end) field.setRangeText('');
    else field.setRangeText('', Math.max(isBack ? start - 1 : start, 0), isBack ? start : start + 1);
    const inputType = `deleteContent${isBack ? 'Backward' : 'Forward'}`;
    field.dispatchEvent(new InputEvent('input', { inputType }));
    await fixture.whenStable();
    const caret = field.selectionStart!;
    expect(`${field.value.slice(0, caret)}|${field.value.slice(caret)}`).toBe(after);
    expect(page.model().amount).toBe(amountOf(after));
  });

  it('gives way to another amount after the first tap on a suggested one, but never a typed one', async () => {
    const { fixture, page, field, enter } = await open();
    const tap = () => {
      field.setSelectionRange(4, 4);
      field.click();
      return [field.selectionStart!, field.selectionEnd!] as const;
    };
    page.model.set({ amount: 3200 });
    await fixture.whenStable();
    expect(tap()).toEqual([0, 'S/ 3,200.00'.length]);
    expect(tap()).toEqual([11, 11]);
    field.dispatchEvent(new Event('blur'));
    expect(await enter('5', ...tap())).toBe('S/ 0.05');
    field.dispatchEvent(new Event('blur'));
    expect(await enter('7', ...tap())).toBe('S/ 0.57');
  });

  it('leaves text alone that a keyboard is still composing', async () => {
    const { page, field, enter } = await open();
    await enter('1');
    field.dispatchEvent(new Event('compositionstart'));
    expect(await enter('2')).toBe('S/ 0.012');
    expect(page.model().amount).toBe(0.12);
    field.dispatchEvent(new Event('compositionend'));
    expect(field.value).toBe('S/ 0.12');
  });
});

describe('amounts as text', () => {
  it.each([
    [1234.5, 2, 'S/ 1,234.50'],
    [1234.5, 0, 'S/ 1,234.5'],
    [1500, 0, 'S/ 1,500'],
    [-20, 2, '-S/ 20.00'],
    [-0.004, 2, 'S/ 0.00'],
    [1.005, 2, 'S/ 1.01'],
    ['12.5', 2, 'S/ 12.50'],
    ['abc', 2, ''],
    [' ', 2, ''],
    [null, 2, ''],
  ])('%s with at least %i decimals', (amount, decimals, text) => {
    expect(formatAmount(amount, 'S/', decimals)).toBe(text);
  });

  it('an amount without a currency is one in soles', () => {
    expect([formatAmount(12), formatAmount(12, null)]).toEqual(['S/ 12.00', 'S/ 12.00']);
  });

  it('rates round from their exact value', () => {
    expect([1.005, 12.345, 41.2].map((rate) => new TruncateDecimalsPipe().transform(rate))).toEqual([
      '1.00',
      '12.35',
      '41.20',
    ]);
  });
});
