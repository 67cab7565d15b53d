import { ElementRef, inject } from '@angular/core';

/** Firefox names what it fills in like a spelling that it corrects. Others give it no name. */
const FILLED_IN = [undefined, '', 'insertReplacementText'];

/**
 * Browsers and password managers fill in the document of a saved login, of whatever kind it is. Cut to the length of
 * another kind, its number would be somebody else's. So `lengthFor` sees it before the field does, and a number that is
 * still too long is left out.
 */
export function keepDocumentWhole(lengthFor: (documentNumber: string) => number): void {
  const host: HTMLElement = inject(ElementRef).nativeElement;
  const look = (event: Event) => {
    const field = event.target as HTMLInputElement;
    // The end of a composition has no name either, but doesn't bubble.
    const isFilledIn = event.bubbles && FILLED_IN.includes((event as InputEvent).inputType);
    if (!isFilledIn || field.autocomplete !== 'username') return;
    if (field.value.length > lengthFor(field.value)) field.value = '';
  };
  host.addEventListener('input', look, { capture: true });
}
