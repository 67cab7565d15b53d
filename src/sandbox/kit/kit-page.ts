/*
 * Lists the pieces in a navigation bar and renders them below, each created from its component
 * class by NgComponentOutlet. The pieza query parameter is the only selection state: the links
 * change it, shown filters by it, and the effect scrolls the matching link into view. Styles are
 * unencapsulated because the pieces use kit-row and kit-columns in their own templates, which
 * encapsulated styles of this page would not reach.
 */
import { NgComponentOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthService } from '@app/core/auth/auth-service';
import { pieces } from './pieces';

/** Every piece of the screen in every state, or one of them alone. */
@Component({
  selector: 'app-kit',
  imports: [IonContent, NgComponentOutlet, RouterLink],
  template: `<ion-content>
    <div class="page">
      <h1 class="type-page">Piezas</h1>
      <nav #index aria-label="Piezas">
        <a class="link" routerLink="/kit" [attr.aria-current]="pieza() ? null : 'page'">Todas</a>
        @for (piece of pieces; track piece.name) {
          <a
            class="link"
            routerLink="/kit"
            [queryParams]="{ pieza: piece.name }"
            [attr.aria-current]="piece.name === pieza() ? 'page' : null"
            >{{ piece.name }}</a
          >
        }
        @if (!signedIn) {
          <a class="link i-arrow-right" routerLink="/login" [queryParams]="{ returnUrl: router.url }"
            >Ingresar</a
          >
        }
      </nav>
      <div>
        @for (piece of shown(); track piece.name) {
          <section>
            <h2 class="type-title">{{ piece.name }}</h2>
            <ng-container *ngComponentOutlet="piece.component" />
          </section>
        }
      </div>
    </div>
  </ion-content>`,
  encapsulation: ViewEncapsulation.None,
  styles: `
    app-kit {
      .page {
        max-width: none;
      }

      .page > nav {
        position: sticky;
        z-index: 3;
        top: 0;
        display: flex;
        gap: var(--space-5);
        margin-inline: calc(-1 * var(--page-margin));
        padding-inline: var(--page-margin);
        overflow-x: auto;
        background: var(--color-page);
        box-shadow: 0 1px 0 var(--color-line);

        .link {
          flex: none;
          min-width: 44px;
          color: var(--color-text);

          &[aria-current] {
            color: var(--color-primary);
            box-shadow: inset 0 -3px 0 var(--color-gold);
          }
        }
      }

      section + section {
        margin-top: var(--space-10);
      }

      section > h2 {
        margin-bottom: var(--space-4);
      }

      @media (min-width: 769px) {
        .page {
          display: grid;
          grid-template-columns: 128px minmax(0, 1fr);
          align-content: start;
          padding-top: var(--space-8);
        }

        h1 {
          grid-column: 1 / -1;
        }

        .page > nav {
          top: var(--space-8);
          flex-direction: column;
          align-self: start;
          gap: 0;
          margin: 0;
          padding: 0;
          box-shadow: none;

          .link[aria-current] {
            box-shadow: none;
          }
        }
      }
    }

    .kit-columns {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 300px), 1fr));
      gap: var(--space-5);
    }

    .kit-row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3) var(--space-5);
      margin-bottom: var(--space-4);
    }
  `,
})
export class KitPage {
  /**
   * The template reads the current address from it for returnUrl, so signing in can lead back to
   * the same selection.
   */
  protected readonly router = inject(Router);
  /**
   * Read once when the page is created; the sign-in link does not react to a later change.
   */
  protected readonly signedIn = inject(AuthService).isAuthenticated();

  /** From the address: /kit?pieza=Botones. */
  readonly pieza = input<string>();

  /**
   * A required view query throws when read before the view exists, so it is read in the render
   * effect and not directly in the constructor.
   */
  private readonly index = viewChild.required<ElementRef<HTMLElement>>('index');

  /**
   * Templates see class members and not imports, hence the field.
   */
  protected readonly pieces = pieces;
  /**
   * Without pieza the whole list passes. With ?pieza=Botones only the piece of that name stays,
   * and a name that matches none gives an empty page.
   */
  protected readonly shown = computed(() =>
    pieces.filter(({ name }) => !this.pieza() || name === this.pieza()),
  );

  constructor() {
    // Runs after rendering, when aria-current has already moved to the newly chosen link; earlier,
    // the query would find the previous one.
    afterRenderEffect(() => {
      // Read for the dependency alone: it makes the effect run again when the selection changes.
      this.shown();
      const current = this.index().nativeElement.querySelector('[aria-current]');
      // Centres the link in the bar that scrolls sideways on narrow screens, while nearest avoids
      // vertical scrolling if the link is already visible. An unknown name marks no link, so
      // current can be null.
      current?.scrollIntoView({ block: 'nearest', inline: 'center' });
    });
  }
}
