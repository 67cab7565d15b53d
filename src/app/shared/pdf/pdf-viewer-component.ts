import { Component, computed, effect, inject, input, signal } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { isPlatform } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { transformBase64toBlob } from '@app/core/phone/documents';

/** A PDF document in the page. Where that can't be, a link opens it in a window of its own. */
@Component({
  selector: 'app-pdf-viewer',
  hostDirectives: [PrivateDirective],
  template: `
    <object type="application/pdf" [attr.aria-label]="name()" [attr.data]="embedded()">
      <a class="link i-viewdoc-pink" target="_blank" [href]="address()">{{ name() }}</a>
    </object>
  `,
  styles: `
    object {
      display: block;
      width: 100%;
      height: 872px;
      border-radius: var(--radius-surface);
    }
  `,
})
export class PdfViewerComponent {
  private readonly sanitizer = inject(DomSanitizer);

  readonly base64String = input.required<string>();
  readonly name = input.required<string>();

  protected readonly address = signal('');
  /** An iPhone or iPad would show the first page alone. */
  protected readonly embedded = computed(() =>
    isPlatform('ios') || !this.address()
      ? null
      : this.sanitizer.bypassSecurityTrustResourceUrl(`${this.address()}#navpanes=0&view=FitH`),
  );

  constructor() {
    effect((onCleanup) => {
      const address = URL.createObjectURL(transformBase64toBlob(this.base64String()));
      onCleanup(() => URL.revokeObjectURL(address));
      this.address.set(address);
    });
  }
}
