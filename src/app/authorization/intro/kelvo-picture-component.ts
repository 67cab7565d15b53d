import { Component } from '@angular/core';

/** Shows what Kelvo does. Part of the page, as its words are set in the page's type. */
@Component({
  selector: 'app-kelvo-picture',
  templateUrl: './kelvo-picture.svg',
  styles: `
    svg {
      display: block;
      width: 100%;
      height: 100%;
    }
  `,
})
export class KelvoPictureComponent {}
