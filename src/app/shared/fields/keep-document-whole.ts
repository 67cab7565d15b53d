import { ChangeDetectorRef, ElementRef, inject } from '@angular/core';

/** Firefox names what it fills in like a spelling that it corrects. Others give it no name. */
const FILLED_IN = [undefined, '', 'insertReplacementText'];

/**
 * Browsers and password managers fill in the document of a saved login, of whatever kind it is, and people paste theirs. Cut
 * to the length of another kind, its number would be somebody else's. So `lengthFor` sees it before the field does, and a
 * number that is still too long is left out.
 */
export function keepDocumentWhole(lengthFor: (documentNumber: string, isPasted: boolean) => number): void {
  const host: HTMLElement = inject(ElementRef).nativeElement;
  const changes = inject(ChangeDetectorRef);
  const look = (event: Event) => {
    const field = event.target as HTMLInputElement;
    const { data, inputType } = event as Partial<InputEvent>;
    // The end of a composition has no name either, but doesn't bubble.
    const isFilledIn = event.bubbles && FILLED_IN.includes(inputType);
    // A single digit behind a dash or a blank is the check digit of a DNI, which may be cut off.
    const pasted = /\d{2,}(\W\d{2,})*/.exec(data ?? '')?.[0].replace(/\W/g, '');
    const isPasted = !isFilledIn && !!pasted && !inputType?.includes('Composition');
    if (field.type !== 'text' || !(isFilledIn || isPasted)) return;
    const documentNumber = isPasted ? pasted : field.value.replace(/\D/g, '');
    const length = lengthFor(documentNumber, isPasted);
    // The field is about to cut the number to the length that it knows.
    changes.detectChanges();
    if (documentNumber.length > length) field.value = '';
  };
  host.addEventListener('input', look, { capture: true });
}
