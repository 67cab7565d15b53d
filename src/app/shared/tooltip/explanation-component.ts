import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import type { ModalOptions } from '@app/shared/modal/modal-options';
import { ModalService } from '@app/shared/modal/modal-service';
import { SimpleTooltipComponent } from './simple-tooltip-component';

/** Explains the word that it follows: in a tooltip, or on phones in a dialog. */
@Component({
  selector: 'app-explanation',
  imports: [SimpleTooltipComponent],
  template: `
    <app-simple-tooltip [text]="text()" />
    <button type="button" class="i-info-purple" aria-label="Más información" (click)="open()"></button>
  `,
  styles: `
    button {
      /* The line of the word is no higher for it. */
      margin: -15px -12px;
      padding: 12px;
      vertical-align: middle;
      --icon-size: 20px;
    }
    @media (min-width: 769px) {
      button {
        display: none;
      }
    }
  `,
})
export class ExplanationComponent {
  private readonly modals = inject(ModalService);

  readonly of = input.required<ModalOptions>();
  /** The tooltip begins with the title, as the dialog does. */
  readonly titled = input(false, { transform: booleanAttribute });
  /** What the tooltip says, if that is not the dialog's message. */
  readonly tooltip = input<string>();
  protected readonly text = computed(() => {
    const { title, message: said = '' } = this.of();
    const message = this.tooltip() ?? said;
    return this.titled() ? `<b>${title}</b><br>${message}` : message;
  });

  protected open(): void {
    void this.modals.open({ ...this.of(), icon: '' });
  }
}
