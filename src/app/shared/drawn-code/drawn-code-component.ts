import { Component, computed, inject, input, resource } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { CoveredDirective } from '@app/core/phone/covered-directive';
import { SharingService } from '@app/shared/sharing/sharing-service';

/**
 * The code of a coupon or voucher, as the shop takes it: a barcode, a QR code, or a text that a tap copies. A type that
 * the app doesn't know shows nothing.
 */
@Component({
  selector: 'app-drawn-code',
  hostDirectives: [CoveredDirective, PrivateDirective],
  template: `
    @if (type() === 'normal') {
      <button
        type="button"
        class="i-copy-content-pink"
        [attr.aria-label]="'Copiar el código ' + code()"
        (click)="sharing.shareData({ text: code() })"
      >
        {{ code() }}
      </button>
    } @else if (isDrawn()) {
      @if (drawing.hasValue()) {
        @let shape = drawing.value();
        <svg
          preserveAspectRatio="none"
          aria-hidden="true"
          [class]="type()"
          [style.--units]="shape.width"
          [attr.viewBox]="'0 0 ' + shape.width + ' ' + shape.height"
        >
          <path [attr.d]="shape.path" />
        </svg>
      }
      @if (printed()) {
        <span>{{ code() }}</span>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      color: var(--color-ink);
    }
    button {
      display: flex;
      flex-direction: row-reverse;
      align-items: center;
      justify-content: center;
      gap: var(--space-3);
      width: 100%;
      min-height: 56px;
      box-sizing: border-box;
      padding: var(--space-2) var(--space-3);
      border-radius: var(--radius-control);
      background: var(--color-tint);
      font: 700 1.5rem/2rem var(--ion-font-family);
      overflow-wrap: anywhere;
    }
    svg {
      box-sizing: content-box;
      max-width: 100%;
      background: white;
      fill: black;
    }
    .barcode {
      width: calc(2.5px * var(--units));
      height: 60px;
      padding: 10px 0;
    }
    .qrcode {
      width: calc(4px * var(--units));
      padding: 16px;
      shape-rendering: crispEdges;
    }
    span {
      font: var(--type-body);
      overflow-wrap: anywhere;
    }
  `,
})
export class DrawnCodeComponent {
  protected readonly sharing = inject(SharingService);

  readonly code = input.required<string>();
  /** "barcode", "qrcode" or "normal". */
  readonly type = input.required<string>();
  /** Whether the text stands below its barcode or QR code. */
  readonly printed = input(true);

  protected readonly isDrawn = computed(() => ['barcode', 'qrcode'].includes(this.type()));
  protected readonly drawing = resource({
    params: () => (this.isDrawn() && this.code() ? { code: this.code(), type: this.type() } : undefined),
    loader: async ({ params: { code, type } }) => (await import('./draw-code')).drawCode(code, type),
  });
}
