import { Component, computed, input, model } from '@angular/core';
import { pageEntries } from './page-entries';

/** Leads through a long list, page by page. A list of one page has none. */
@Component({
  selector: 'app-pagination',
  template: `
    @if (last() > 1) {
      <nav aria-label="Páginas">
        <button type="button" class="link" [disabled]="page() === 1" (click)="page.set(page() - 1)">
          Anterior
        </button>
        @for (entry of entries(); track $index) {
          @if (entry) {
            <button
              type="button"
              class="number"
              [attr.aria-label]="'Página ' + entry"
              [attr.aria-current]="entry === page() ? 'page' : null"
              (click)="page.set(entry)"
            >
              {{ entry }}
            </button>
          } @else {
            <span class="number">...</span>
          }
        }
        <span class="position">{{ page() }} / {{ last() }}</span>
        <button type="button" class="link" [disabled]="page() === last()" (click)="page.set(page() + 1)">
          Siguiente
        </button>
      </nav>
    }
  `,
  styles: `
    nav {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--space-2);
    }
    .link {
      margin: 0 var(--space-2);
    }
    .link:disabled {
      opacity: 0.5;
      pointer-events: none;
    }
    .number {
      display: grid;
      place-items: center;
      width: 44px;
      height: 44px;
      border-radius: var(--radius-control);
      font: var(--type-control);
    }
    [aria-current] {
      background: var(--color-tint-line);
      color: var(--color-primary);
    }
    @media (max-width: 601px) {
      .number {
        display: none;
      }
    }
    @media (min-width: 602px) {
      .position {
        display: none;
      }
    }
  `,
})
export class PaginationComponent {
  /** From 1 on. */
  readonly page = model.required<number>();
  readonly last = input.required<number>();

  protected readonly entries = computed(() => pageEntries(this.page(), this.last()));
}
