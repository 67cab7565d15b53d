import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import { WidgetStatus } from '@app/core/constants/widget-status';
import { isWideScreen } from '@app/core/utils/screen-width';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { takeLostFocus } from '@app/shared/focus/page-focus';
import { takeFocusOnChange } from '@app/shared/focus/take-focus';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import type { Authorization, AuthorizationView } from './authorization';
import type { WidgetResult } from './widget/authorization-widget';
import { WidgetAuthComponent } from './widget/widget-auth-component';

interface AuthorizationNotice {
  icon: string;
  text: string;
  button?: string;
  /** What the button does, if not to begin again with a new token. */
  press?: () => void;
}

/** With `null`, nothing stands there: a dialog or the next page tells all. */
export type AuthorizationNotices = Partial<Record<AuthorizationView, AuthorizationNotice | null>>;

const UNEXPECTED = { icon: 'i-sad', text: 'Ocurrió un error inesperado. Por favor intentalo más tarde' };

const defaultNotices: AuthorizationNotices = {
  failed: {
    icon: 'i-sad',
    text: 'Ha ocurrido un error durante la validación. Por favor inténtalo nuevamente.',
    button: 'Volver a intentar',
  },
  rejected: { icon: 'i-alert-purple', text: 'La validación ha sido rechazada.' },
  canceled: UNEXPECTED,
  error: UNEXPECTED,
};

/** Shows an authorization of a page: the wait, the widget, and how it ended. */
@Component({
  selector: 'app-authorization',
  host: { role: 'group', 'aria-label': 'Autorización' },
  imports: [WidgetAuthComponent, ZelmarLoaderComponent],
  template: `
    @let current = authorization();
    @if (isWaiting()) {
      <app-zelmar-loader size="big" />
    } @else if (current.view() === 'widget') {
      <app-widget-auth
        [token]="current.token"
        [kelvoOnPhone]="current.kelvoOnPhone"
        [transactionInfo]="current.operation.transactionInfo"
        [transactionData]="current.transactionData"
        [encryptData]="current.operation.encryptData ?? true"
        (methodValidity)="follow($event.data)"
        (buttonPressed)="current.pressButton($event)"
      />
    } @else if (notice(); as shown) {
      <!-- Without a button, it is all that the Tab key finds on a page that may be longer than the screen. -->
      <div role="alert" [class]="shown.icon" [attr.tabindex]="shown.button ? null : 0">
        <p>{{ shown.text }}</p>
        @if (shown.button) {
          <button type="button" class="link" (click)="shown.press ? shown.press() : current.start()">
            {{ shown.button }}
          </button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      /* Held sideways, a phone scrolls the page's bars along. Right above the widget, they stay in sight. */
      scroll-margin-top: 5rem;
    }
    app-zelmar-loader {
      margin: var(--space-6) auto;
    }
    [role='alert'] {
      --icon-size: 56px;
      display: grid;
      justify-items: center;
      gap: var(--space-3);
      padding: var(--space-6) 0;
      color: var(--color-text);
      text-align: center;
    }
  `,
})
export class AuthorizationComponent {
  readonly authorization = input.required<Authorization>();
  /** Replaces the texts of single views. */
  readonly notices = input<AuthorizationNotices>({});

  private readonly atWork = inject(ExecutionService).atWork;
  /** Also for the advice to a customer whose outcome nobody knows: no other word comes before it. */
  protected readonly isWaiting = computed(() => {
    const view = this.authorization().view();
    return view === 'loading' || (view === 'error' && this.atWork());
  });

  protected readonly notice = computed(() => {
    const view = this.authorization().view();
    const own = this.notices()[view];
    return own === undefined ? defaultNotices[view] : own;
  });

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    takeFocusOnChange(
      () => this.authorization().view(),
      () => this.host,
    );
    takeLostFocus(this.host);
  }

  protected follow(result: WidgetResult): void {
    this.authorization().follow(result);
    if (result.message === WidgetStatus.initialized) this.showWidget();
  }

  /** Only now has the widget its height. Who gets the money, or what for, stands above it, and stays in sight. */
  private showWidget(): void {
    const step = this.host.closest('.step');
    // It may stand below the steps before it. Phones show no other.
    if (step && isWideScreen()) step.scrollIntoView(AppConstants.SCROLL_INTO_VIEW_OPTIONS);
    if (!step && !this.host.closest('ion-modal'))
      this.host.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
  }
}
