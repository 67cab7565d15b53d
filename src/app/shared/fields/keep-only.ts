/** Keeps a field to what `clean` leaves of its text. The caret stays where the customer types. */
export function keepOnly(field: HTMLInputElement, clean: (text: string) => string): void {
  const tidy = (event: Event) => {
    // Text that a keyboard is still composing must stay as it is, or the keyboard enters it twice.
    if ((event as InputEvent).isComposing) return;
    const text = clean(field.value);
    if (text === field.value) return;
    const caret = clean(field.value.slice(0, field.selectionEnd!)).length;
    field.value = text;
    // The browser may have filled it in from afar: on an iPhone, a caret would call the focus here.
    if (field === document.activeElement) field.setSelectionRange(caret, caret);
  };
  // Capturing, so that it runs before the form reads the field.
  field.addEventListener('input', tidy, { capture: true });
  field.addEventListener('compositionend', () => field.dispatchEvent(new Event('input')));
}
