import {
  afterRenderEffect,
  Component,
  inject,
  input,
  linkedSignal,
  model,
  output,
  viewChild,
} from '@angular/core';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { CountdownComponent } from '@app/shared/countdown/countdown-component';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { StepDirective } from '@app/shared/step-flow/step-directive';
import { CodeBoxesComponent } from './code-boxes-component';
import { FieldComponent } from './field-component';

/** What became of the last code that the bank was asked to send. A fresh one is less than a minute old, and not refused. */
export type CodeDelivery = 'none' | 'sending' | 'fresh' | 'old';

/**
 * Takes the code that the bank has sent. After a minute the customer may ask for a new one. Its content says where the code
 * went, and shows once one has gone there; a button in it, for whoever has no such phone, always shows.
 */
@Component({
  selector: 'app-code-entry',
  imports: [BusyDirective, CodeBoxesComponent, CountdownComponent, FieldComponent],
  template: `
    <div>
      <div [style.visibility]="isSent() ? 'visible' : 'hidden'"><ng-content /></div>
      <ng-content select="button" />
    </div>
    <div class="entry">
      <app-field [label]="label()" [error]="error()">
        <app-code-boxes [(value)]="code" [disabled]="atWork() || locked()" />
      </app-field>
      <p class="type-small">
        @if (delivery() === 'fresh') {
          <span>Tienes <app-countdown [seconds]="seconds" (finished)="expire()" /> seg</span>
        } @else {
          <button
            type="button"
            class="link"
            [busy]="delivery() === 'sending'"
            [disabled]="atWork()"
            (click)="requested.emit()"
          >
            {{ requestText() }}
          </button>
        }
      </p>
      <!-- Others see the boxes fade. -->
      <span class="visually-hidden" role="status">{{
        locked() && expired() ? 'El código ha expirado' : ''
      }}</span>
    </div>
  `,
  styles: `
    :host {
      display: contents;
    }
    .entry {
      max-width: 380px;
    }
    p {
      display: flex;
      align-items: center;
      min-height: 44px;
    }
  `,
})
export class CodeEntryComponent {
  readonly label = input.required<string>();
  readonly code = model.required<string>();
  readonly error = input('');
  readonly delivery = model.required<CodeDelivery>();
  /** Nothing can be typed until the bank has sent another code. */
  readonly locked = input(false);
  readonly requestText = input('Reenviar código');
  readonly requested = output<void>();

  protected readonly atWork = inject(ExecutionService).atWork;
  protected readonly seconds = OtpConstants.OTP_RESEND_SECONDS;
  /** Until another code is on its way. */
  protected readonly expired = linkedSignal({ source: this.delivery, computation: () => false });

  /** While another code is on its way, the last one still counts. */
  protected readonly isSent = linkedSignal<CodeDelivery, boolean>({
    source: this.delivery,
    computation: (delivery, before) => (delivery === 'sending' ? !!before?.value : delivery !== 'none'),
  });

  private readonly boxes = viewChild.required(CodeBoxesComponent);

  constructor() {
    const step = inject(StepDirective, { optional: true });
    // Whoever hears that the code is wrong types another one.
    this.takeFocusWhen(() => this.error() && !this.atWork());
    // Phones offer a code that has just arrived to the field with the focus.
    this.takeFocusWhen(() => this.delivery() === 'fresh' && (!step || step.appStep()));
  }

  protected expire(): void {
    this.delivery.set('old');
    this.expired.set(true);
  }

  /** Not for what holds from the beginning. */
  private takeFocusWhen(condition: () => unknown): void {
    let isFirst = true;
    afterRenderEffect(() => {
      if (condition() && !isFirst) this.boxes().focus();
      isFirst = false;
    });
  }
}
