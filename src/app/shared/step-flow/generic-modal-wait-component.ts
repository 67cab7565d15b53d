import { Component, input } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';

/** Stands in for the page, or fills a modal, while something takes its time. Both texts are HTML. */
@Component({
  selector: 'app-generic-modal-wait',
  imports: [PrivateDirective, ZelmarLoaderComponent],
  template: `
    <app-zelmar-loader size="big" />
    @if (title()) {
      <h2 class="type-title" [innerHTML]="title()"></h2>
    }
    <div appPrivate [innerHTML]="message()"></div>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      margin: auto;
      padding: var(--space-6);
      color: var(--color-text);
      text-align: center;
    }
    h2 {
      color: var(--color-ink);
    }
  `,
})
export class GenericModalWaitComponent {
  readonly title = input('');
  readonly message = input('');
}
