import { Component, computed, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';

/** An interbank account code in its four parts. They are parted by margins alone, so that a copied number has no blanks. */
@Component({
  selector: 'app-cci',
  hostDirectives: [PrivateDirective],
  template: '@for (part of parts(); track $index) {<span>{{ part }}</span>}',
  styles: `
    :host {
      overflow-wrap: anywhere;
    }
    /* Large texts break between the parts. */
    span {
      display: inline-block;
    }
    span:not(:last-child) {
      margin-right: 0.4em;
    }
  `,
})
export class CciComponent {
  readonly number = input.required<string>();

  protected readonly parts = computed(() => /^(.{0,3})(.{0,3})(.{0,12})(.*)$/.exec(this.number())!.slice(1));
}
