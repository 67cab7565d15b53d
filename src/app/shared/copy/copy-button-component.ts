import { Component, DestroyRef, inject, input, signal } from '@angular/core';
import { copyText } from '@app/core/phone/clipboard';
import { AlertService } from '@app/shared/alert/alert-service';

const CONFIRMATION_MS = 2500;

/** Copies a text, and says so once it is there: until then, the clipboard may hold somebody else's number. */
@Component({
  selector: 'app-copy-button',
  template: `
    <button type="button" [class]="['action', icon()]" (click)="copyToClipboard()">{{ textLabel() }}</button>
    <span role="status">
      @if (copied()) {
        <span class="tooltip">Datos copiados correctamente</span>
      }
    </span>
  `,
  styles: `
    :host {
      position: relative;
      justify-self: start;
    }
    .tooltip {
      left: 0;
    }
  `,
})
export class CopyButtonComponent {
  private readonly alerts = inject(AlertService);

  readonly textToCopy = input.required<string>();
  readonly textLabel = input('Copiar datos');
  /** Icon class. */
  readonly icon = input('i-copy-content-pink');

  protected readonly copied = signal(false);
  private confirmation?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.confirmation));
  }

  protected async copyToClipboard(): Promise<void> {
    clearTimeout(this.confirmation);
    this.copied.set(false);
    try {
      await copyText(this.textToCopy());
    } catch {
      await this.alerts.simpleMessageError('Error', 'Ocurrió un error al momento de copiar los datos.');
      return;
    }
    this.copied.set(true);
    this.confirmation = setTimeout(() => this.copied.set(false), CONFIRMATION_MS);
  }
}
