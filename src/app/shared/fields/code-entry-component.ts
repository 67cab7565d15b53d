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

/** Takes the code that the bank has sent. After a minute the customer may ask for a new one. */
@Component({
  selector: 'app-code-entry',
  imports: [BusyDirective, CodeBoxesComponent, CountdownComponent, FieldComponent],
  template: `
    <app-field [label]="label()" [error]="error()">
      <app-code-boxes [(value)]="code" [disabled]="atWork() || locked()" />
    </app-field>
    <p class="type-small">
      @if (isFresh()) {
        <span>Tienes <app-countdown [seconds]="seconds" (finished)="expire()" /> seg</span>
      } @else {
        <button
          type="button"
          class="link"
          [busy]="sending()"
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
  `,
  styles: `
    :host {
      display: block;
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
  /** The last code was sent less than a minute ago. */
  readonly isFresh = model.required<boolean>();
  /** Nothing can be typed until the bank has sent another code. */
  readonly locked = input(false);
  readonly sending = input(false);
  readonly requestText = input('Reenviar código');
  readonly requested = output<void>();

  protected readonly atWork = inject(ExecutionService).atWork;
  protected readonly seconds = OtpConstants.OTP_RESEND_SECONDS;
  /** Until another code is on its way. */
  protected readonly expired = linkedSignal({ source: this.isFresh, computation: () => false });

  private readonly boxes = viewChild.required(CodeBoxesComponent);

  constructor() {
    const step = inject(StepDirective, { optional: true });
    // Whoever hears that the code is wrong types another one.
    this.takeFocusWhen(() => this.error() && !this.atWork());
    // Phones offer a code that has just arrived to the field with the focus.
    this.takeFocusWhen(() => this.isFresh() && !this.sending() && (!step || step.appStep()));
  }

  protected expire(): void {
    this.isFresh.set(false);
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
