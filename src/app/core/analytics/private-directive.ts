import { Directive } from '@angular/core';

/** Marks as private what no template draws. */
export const PRIVATE_CLASS = 'fs-exclude';

/**
 * What is the customer's own: the session recorder leaves it out, with all that happens in it. The pieces that draw
 * such things carry the mark themselves. Of everything else the recorder sees the shape, but no word, as the body of
 * `index.html` says.
 */
@Directive({ selector: '[appPrivate]', host: { class: PRIVATE_CLASS } })
export class PrivateDirective {}
