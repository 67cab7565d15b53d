import { Component, input, output } from '@angular/core';

/** Says in the page what could not be loaded, and asks whether to try again. */
@Component({
  selector: 'app-retry',
  host: { class: 'notice error i-alert', role: 'alert' },
  template: `
    <p>
      Ocurrió un error al cargar {{ what() }},
      <button type="button" class="link in-sentence" (click)="retry.emit()">¿reintentar?</button>
    </p>
  `,
})
export class RetryComponent {
  /** "tus movimientos" */
  readonly what = input.required<string>();
  readonly retry = output<void>();
}
