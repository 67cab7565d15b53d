import { keepOnly } from './keep-only';

function open(text: string, caret: number): HTMLInputElement {
  const field = document.body.appendChild(document.createElement('input'));
  keepOnly(field, (entered) => entered.replace(/\D/g, ''));
  field.value = text;
  field.focus();
  field.setSelectionRange(caret, caret);
  return field;
}

it('after a wrong key in the middle, the next one still belongs there', () => {
  const field = open('320.145870', 4);
  field.dispatchEvent(new InputEvent('input'));
  expect([field.value, field.selectionStart]).toEqual(['320145870', 3]);
});

it('what a keyboard is composing is cleaned once it is whole, and the form hears of it', () => {
  const field = open('32 0', 4);
  const heard: string[] = [];
  field.addEventListener('input', () => heard.push(field.value));
  field.dispatchEvent(new InputEvent('input', { isComposing: true }));
  field.dispatchEvent(new CompositionEvent('compositionend'));
  expect(heard).toEqual(['32 0', '320']);
});
