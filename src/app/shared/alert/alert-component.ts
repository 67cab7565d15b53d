import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular';

export interface AlertAnswer {
  text: string;
  value?: boolean;
  /** Runs within the tap: once the alert has closed, browsers open no window any more. */
  act?: () => void;
}

/** A system alert: a short text and its answers. `AlertService` opens it. */
@Component({
  selector: 'app-alert',
  template: `
    <h2 class="type-title">{{ header() }}</h2>
    <p>{{ message() }}</p>
    <div>
      @for (answer of answers(); track answer.text) {
        <button type="button" class="link" (click)="choose(answer)">{{ answer.text }}</button>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 24px 24px 12px;
      overflow: auto;
    }
    p {
      margin: 8px 0 12px;
      color: var(--color-text);
    }
    div {
      display: flex;
      justify-content: flex-end;
      gap: 24px;
    }
    .link {
      min-height: 44px;
    }
  `,
})
export class AlertComponent {
  private readonly alert = inject(IonModalToken);

  readonly header = input.required<string>();
  readonly message = input.required<string>();
  readonly answers = input.required<AlertAnswer[]>();

  protected choose({ value, act }: AlertAnswer): void {
    act?.();
    void this.alert.dismiss(value);
  }
}
