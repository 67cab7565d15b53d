import { Component, computed, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';

/** An amount that stands out: symbol and cents are smaller than the rest. Takes the formatted text. */
@Component({
  selector: 'app-amount',
  hostDirectives: [PrivateDirective],
  template: `<span class="fitting" [style.--length]="length()"
    ><span>{{ parts().symbol }}</span
    >{{ parts().whole }}<span>{{ parts().cents }}</span></span
  >`,
  styles: `
    :host {
      white-space: nowrap;
    }
    /* However large the customer's text is, the cents stay in sight. */
    .fitting {
      font-size: min(1em, var(--room, 78cqi) / var(--length));
    }
    .fitting span {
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
  /** About how wide it is, measured in its font size. */
  protected readonly length = computed(() => 0.28 * this.text().length + 0.27 * this.parts().whole.length);
}
