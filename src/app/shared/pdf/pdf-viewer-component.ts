import { booleanAttribute, Component, computed, effect, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { isPlatform } from '@ionic/angular';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { transformBase64toBlob } from '@app/core/phone/documents';

/** A PDF document in the page. Browsers that show none there get a link, which opens it in a window of its own. */
@Component({
  selector: 'app-pdf-viewer',
  hostDirectives: [PrivateDirective],
  template: `
    @if (isShownInPage()) {
      <!-- With a type alone it would already load something, which the page's policy forbids. -->
      <object [attr.aria-label]="name()" [attr.data]="embedded()" [attr.type]="'application/pdf'"></object>
    } @else {
      <a class="link i-viewdoc-pink" target="_blank" [href]="address()">{{ name() }}</a>
    }
  `,
  styles: `
    object {
      display: block;
      width: 100%;
      height: var(--pdf-height, 872px);
      border-radius: var(--radius-surface);
    }
  `,
})
export class PdfViewerComponent {
  private readonly sanitizer = inject(DomSanitizer);

  readonly base64String = input.required<string>();
  readonly name = input.required<string>();

  /** To be read here alone: nothing offers to download or print it. */
  readonly onePage = input(false, { transform: booleanAttribute });

  /** Apple's phones and tablets show the first page alone. */
  protected readonly isShownInPage = computed(
    () => navigator.pdfViewerEnabled && (this.onePage() || !isPlatform('ios')),
  );
  protected readonly address = computed(() =>
    URL.createObjectURL(transformBase64toBlob(this.base64String())),
  );
  protected readonly embedded = computed(() =>
    this.sanitizer.bypassSecurityTrustResourceUrl(
      `${this.address()}#toolbar=${this.onePage() ? 0 : 1}&navpanes=0&view=FitH`,
    ),
  );

  constructor() {
    effect((onCleanup) => {
      const address = this.address();
      onCleanup(() => URL.revokeObjectURL(address));
    });
  }
}
