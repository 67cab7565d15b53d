import { Component, computed, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';

/** An amount that stands out: symbol and cents are smaller than the rest. Takes the formatted text. */
@Component({
  selector: 'app-amount',
  hostDirectives: [PrivateDirective],
  template: `<span>{{ parts().symbol }}</span
    >{{ parts().whole }}<span>{{ parts().cents }}</span>`,
  styles: `
    :host {
      white-space: nowrap;
    }
    span {
      font-size: var(--small-parts, 60%);
      letter-spacing: 0;
    }
  `,
})
export class AmountComponent {
  readonly text = input.required<string>();

  /** What is no amount, such as a masked number, stays whole. */
  protected readonly parts = computed(() => {
    const [, symbol, whole, cents] = /^(\D+)([\d,]+)(\.\d\d)?$/.exec(this.text()) ?? [
      '',
      '',
      this.text(),
      '',
    ];
    return { symbol, whole, cents };
  });
}
