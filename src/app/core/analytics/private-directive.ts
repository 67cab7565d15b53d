import { Directive } from '@angular/core';

/**
 * What is the customer's own: the session recorder leaves it out, with all that happens in it. The pieces that draw
 * such things carry the mark themselves. Of everything else the recorder sees the shape, but no word, as the body of
 * `index.html` says.
 */
@Directive({ selector: '[appPrivate]', host: { class: 'fs-exclude' } })
export class PrivateDirective {}
