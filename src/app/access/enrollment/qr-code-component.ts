import { Component, input, resource } from '@angular/core';
import { toString as drawQr } from 'qrcode';

/** An address for the camera of a phone. */
@Component({
  selector: 'app-qr-code',
  template: `
    @if (picture.hasValue()) {
      <img [src]="picture.value()" [alt]="address()" />
    }
  `,
  styles: `
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class QrCodeComponent {
  readonly address = input.required<string>();

  protected readonly picture = resource({
    params: this.address,
    loader: async ({ params }) => {
      const color = { dark: '#2a1b3d' };
      return `data:image/svg+xml,${encodeURIComponent(await drawQr(params, { type: 'svg', color }))}`;
    },
  });
}
